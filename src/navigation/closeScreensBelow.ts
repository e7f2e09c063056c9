import { CommonActions } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import { isSplashScreenOpen } from './splashRoute';

/** Leaves only the screen that shows, so that nothing leads back to what was open before it. */
export function closeScreensBelow(): void {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const stack = root?.routes.at(-1);
  // At the start nothing has been opened yet, and the splash screen still leads on.
  if (!root || !stack || isSplashScreenOpen()) return;
  const screens = stack.state && { ...stack.state, index: 0, routes: stack.state.routes.slice(-1) };
  const state = { ...root, index: 0, routes: [{ ...stack, state: screens }] };
  navigationRef.dispatch({ ...CommonActions.reset(state as typeof root), target: root.key });
}
