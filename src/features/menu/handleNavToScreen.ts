import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import type { Destination } from '#/navigation/routes';

/** Opens a category, by its id or its name. */
export function handleNavToScreen({ category }: { category: string }): void {
  const id = category.toLowerCase();
  const { screen, params } = destinationOf(id);
  openScreen(Navigators.MenuNavigator, screen, params);
}

function destinationOf(category: string): Destination {
  switch (category) {
    case 'deals':
      return { screen: ScreenNames.DealsScreen };
    case 'wings':
      return { screen: ScreenNames.WingsScreen, params: {} };
    case 'pizza':
      return { screen: ScreenNames.PizzaScreen };
    default:
      return { screen: ScreenNames.ProductCategoryScreen, params: { category } };
  }
}
