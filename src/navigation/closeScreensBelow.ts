import { CommonActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import { isSplashScreenOpen } from './splashRoute';

/** Closes every screen except the visible one, so that the customer can't go back to earlier ones. */
export function closeScreensBelow(): void {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const stack = root?.routes.at(-1);
  // During the start there is nothing to close, and the splash screen still has to open the next screen.
  if (!root || !stack || isSplashScreenOpen()) return;
  const screens = stack.state && { ...stack.state, index: 0, routes: stack.state.routes.slice(-1) };
  const state = { ...root, index: 0, routes: [{ ...stack, state: screens }] };
  navigationRef.dispatch({ ...CommonActions.reset(state as typeof root), target: root.key });
}
