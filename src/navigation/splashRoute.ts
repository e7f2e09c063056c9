import { CommonActions } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from './navigationRef';

/**
 * Whether the app is still starting. Once the splash screen is gone, late results of the start must not open a screen.
 */
export const isSplashScreenOpen = (): boolean =>
  navigationRef.current?.getRootState()?.routes.some(({ name }) => name === ScreenNames.SplashScreen) ??
  false;

/** Opens the choice of a store when the start can't reopen the last one. */
export function leaveSplashScreenForHome(): void {
  if (!isSplashScreenOpen()) return;
  openScreen(Navigators.LandingNavigator, ScreenNames.Home);
  removeSplashScreenFromNavigationStateRoutes(navigationRef);
}

/** Removes the splash screen from the navigation history, so that the customer can't go back to it. */
export function removeSplashScreenFromNavigationStateRoutes(navigation: typeof navigationRef): void {
  const state = navigation.current?.getRootState();
  if (!state) return;
  const routes = state.routes.filter(({ name }) => name !== ScreenNames.SplashScreen);
  if (routes.length === 0 || routes.length === state.routes.length) return;
  navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
}
