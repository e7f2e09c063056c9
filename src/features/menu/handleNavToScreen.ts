import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { openScreen } from '#/shell/navigationRef';

/** Opens a category, by its id or its name. */
export function handleNavToScreen({ category }: { category: string }): void {
  const id = category.toLowerCase();
  const { screen, params } = categoryScreens[id] ?? {
    screen: ScreenNames.ProductCategoryScreen,
    params: { category: id },
  };
  openScreen(Navigators.MenuNavigator, screen, params);
}

const categoryScreens: Readonly<Record<string, { screen: ScreenNames; params?: object } | undefined>> = {
  deals: { screen: ScreenNames.DealsScreen },
  wings: { screen: ScreenNames.WingsScreen, params: {} },
  pizza: { screen: ScreenNames.PizzaScreen },
};
