import { ScreenNames } from './screenNames';

/** The routes on which the floating cart button shows. */
export const cartButtonScreenWhitelist: ReadonlySet<string> = new Set([
  ScreenNames.Menu,
  ScreenNames.DealsScreen,
  ScreenNames.PizzaScreen,
  ScreenNames.LineupScreen,
  ScreenNames.ProductCategoryScreen,
]);
