import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { removeSplashScreenFromNavigationStateRoutes } from '#/navigation/splashRoute';

/** Opens the store's menu; at the start of the app nothing leads back from it to the splash screen. */
export function goToMenu(isAutoLocalization = false): void {
  openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
  if (isAutoLocalization) removeSplashScreenFromNavigationStateRoutes(navigationRef);
}
