import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { removeSplashScreenFromNavigationStateRoutes } from '#/navigation/splashRoute';

/** Opens the store's menu. At the start of the app, this also removes the splash screen from the history. */
export function goToMenu(isAutoLocalization = false): void {
  openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
  if (isAutoLocalization) removeSplashScreenFromNavigationStateRoutes(navigationRef);
}
