import { CommonActions } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from './navigationRef';

/** A start that takes too long goes on without what it waited for, which must then open no screen of its own. */
export const isSplashScreenOpen = (): boolean =>
  navigationRef.current?.getRootState()?.routes.some(({ name }) => name === ScreenNames.SplashScreen) ??
  false;

/** Where a start ends that can't take the customer back to the store of the last run. */
export function leaveSplashScreenForHome(): void {
  if (!isSplashScreenOpen()) return;
  openScreen(Navigators.LandingNavigator, ScreenNames.Home);
  removeSplashScreenFromNavigationStateRoutes(navigationRef);
}

/** Nothing leads back to the splash screen once it is dropped. */
export function removeSplashScreenFromNavigationStateRoutes(navigation: typeof navigationRef): void {
  const state = navigation.current?.getRootState();
  if (!state) return;
  const routes = state.routes.filter(({ name }) => name !== ScreenNames.SplashScreen);
  if (routes.length === 0 || routes.length === state.routes.length) return;
  navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
}
