import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { Routes } from './routes';

/** The navigation handle for code outside screens. Nothing can be reached through it before it is ready. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

type Parameters<Given> = undefined extends Given ? [params?: Given] : [params: Given];

/** Opens a screen of a stack, or returns to it where it is open already. */
export function openScreen<Stack extends keyof Routes, Screen extends keyof Routes[Stack] & string>(
  stack: Stack,
  screen: Screen,
  ...[params]: Parameters<Routes[Stack][Screen]>
): void {
  openRoute(stack, screen, params);
}

/**
 * The same for names that a link gives. What lies above a screen that is returned to closes; without `pop` the
 * navigators would stack a second one.
 */
export function openRoute(stack: string, screen: string, params?: unknown): void {
  if (!navigationRef.isReady()) return;
  const showing = navigationRef.getRootState()?.routes.at(-1);
  const target = showing?.name === stack ? showing.state?.key : undefined;
  if (target !== undefined) {
    // Asked itself, the stack tells the screens that it closes.
    navigationRef.dispatch({ ...CommonActions.navigate(screen, params as object, { pop: true }), target });
    return;
  }
  navigationRef.dispatch(CommonActions.navigate(stack, { screen, params, pop: true }, { pop: true }));
}
