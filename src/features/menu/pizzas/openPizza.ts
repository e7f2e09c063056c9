import type { GlutenWarningKind } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import { showGlutenFreeWarningAlert } from '#/features/pizza-builder/showGlutenFreeWarningAlert';
import type { OutOfStockDefaults } from '#/features/product-cards/menuHubRecords';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';

type Recipe = { itemId: string; oosDefaults?: OutOfStockDefaults; warning?: GlutenWarningKind };

/** Shows a recipe, or has the customer choose at once in place of what is sold out. */
export function openPizza({ itemId, oosDefaults = {}, warning }: Recipe): void {
  const stack = Navigators.MenuNavigator;
  if (Object.keys(oosDefaults).length > 0) {
    return openScreen(stack, ScreenNames.PizzaBuilder, { itemId, oosDefaults });
  }
  const show = () => openScreen(stack, ScreenNames.PizzaInterstitialModal, { itemId, isMelt: false });
  if (warning) showGlutenFreeWarningAlert(show, warning);
  else show();
}
