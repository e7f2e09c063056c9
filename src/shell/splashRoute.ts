import { CommonActions, type NavigationState } from '@react-navigation/native';
import { ScreenNames } from '#/foundation/screenNames';
import type { navigationRef } from './navigationRef';

type WithState = { getState: () => NavigationState | undefined };

/** Whether the splash screen is the one that the customer sees. */
export function isOnSplashScreen(navigation: WithState | typeof navigationRef): boolean {
  const state = 'getRootState' in navigation ? navigation.getRootState() : navigation.getState();
  return state?.routes[state.index]?.name === ScreenNames.SplashScreen;
}

/** Nothing leads back to the splash screen once it is dropped. */
export function removeSplashScreenFromNavigationStateRoutes(navigation: typeof navigationRef): void {
  const state = navigation.current?.getRootState();
  if (!state?.routes.some(isSplash)) return;
  const routes = state.routes.filter((route) => !isSplash(route));
  navigation.dispatch(CommonActions.reset({ ...state, routes, index: 0 }));
}

const isSplash = ({ name }: { name: string }) => name === ScreenNames.SplashScreen;
