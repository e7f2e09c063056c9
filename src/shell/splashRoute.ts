import { CommonActions } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { navigationRef, openScreen } from './navigationRef';

/** The screens on which a start without a menu ends. */
export type LandingScreen = typeof ScreenNames.Home | typeof ScreenNames.SignIn;

export function leaveSplashScreen(screen: LandingScreen): void {
  openScreen(Navigators.LandingNavigator, screen);
  removeSplashScreenFromNavigationStateRoutes(navigationRef);
}

/** The screen that was opened last takes the splash screen's place, below whatever a link has opened meanwhile. */
export function removeSplashScreenFromNavigationStateRoutes(navigation: typeof navigationRef): void {
  const state = navigation.current?.getRootState();
  const next = state?.routes.at(-1);
  if (!next || isSplash(next) || !state?.routes.some(isSplash)) return;
  const others = state.routes.filter((route) => route !== next && !isSplash(route));
  const routes = [next, ...others];
  navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
}

const isSplash = ({ name }: { name: string }) => name === ScreenNames.SplashScreen;
