import { showGlutenFreeWarningAlert } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import type { OutOfStockDefaults } from '#/features/product-cards/menuHubRecords';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';

type Recipe = { id: string; glutenFree?: boolean; oosDefaults?: OutOfStockDefaults };

/** Shows a recipe, or has the customer choose at once in place of what is sold out. */
export function openPizza({ id: itemId, glutenFree, oosDefaults = {} }: Recipe): void {
  const stack = Navigators.MenuNavigator;
  if (Object.keys(oosDefaults).length > 0) {
    return openScreen(stack, ScreenNames.PizzaBuilder, { itemId, oosDefaults });
  }
  const show = () => openScreen(stack, ScreenNames.PizzaInterstitialModal, { itemId, isMelt: false });
  if (onCauliflowerCrust.includes(itemId)) showGlutenFreeWarningAlert(show, 'caulicrust');
  else if (glutenFree) showGlutenFreeWarningAlert(show, 'glutenfree');
  else show();
}

const onCauliflowerCrust = ['CLSS001P|PROD554CA', 'CLSS001P|PROD553CC'];
