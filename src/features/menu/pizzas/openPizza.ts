import { showGlutenFreeWarningAlert } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import type { OutOfStockDefaults } from '#/features/product-cards/menuHubRecords';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';

type Recipe = { id: string; glutenFree?: boolean; oosDefaults?: OutOfStockDefaults };

/**
 * Opens a recipe's quick view. If a default option is sold out, opens the builder instead, so that the customer can
 * replace it.
 */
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
