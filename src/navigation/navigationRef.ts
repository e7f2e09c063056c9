import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { Routes } from './routes';

/** The navigation handle for code outside screens. It does nothing until the navigation is ready. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

type Parameters<Given> = undefined extends Given ? [params?: Given] : [params: Given];

/** Opens a screen, or returns to it if it is already open. */
export function openScreen<Stack extends keyof Routes, Screen extends keyof Routes[Stack] & string>(
  stack: Stack,
  screen: Screen,
  ...[params]: Parameters<Routes[Stack][Screen]>
): void {
  openRoute(stack, screen, params);
}

/**
 * The same for names that come from a link. Returning to a screen closes those above it; without `pop`, the navigators
 * would open a second copy.
 */
export function openRoute(stack: string, screen: string, params?: unknown): void {
  if (!navigationRef.isReady()) return;
  const showing = navigationRef.getRootState()?.routes.at(-1);
  const target = showing?.name === stack ? showing.state?.key : undefined;
  if (target !== undefined) {
    // Addressed directly, the stack notifies the screens that it closes.
    navigationRef.dispatch({ ...CommonActions.navigate(screen, params as object, { pop: true }), target });
    return;
  }
  navigationRef.dispatch(CommonActions.navigate(stack, { screen, params, pop: true }, { pop: true }));
}

const currentScreen = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** Calls `listener` when the customer gets to another screen than the current one. Returns a function that stops it. */
export function onOtherScreen(listener: () => void): () => void {
  const screen = currentScreen();
  return navigationRef.addListener('state', () => {
    if (screen && currentScreen() !== screen) listener();
  });
}
