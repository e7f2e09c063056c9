import { CommonActions } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { navigationRef, openScreen } from './navigationRef';

/** Where a start ends that can't take the customer back to the store of the last run. */
export function leaveSplashScreenForHome(): void {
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
