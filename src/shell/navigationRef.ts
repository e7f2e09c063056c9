import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The navigation handle for code outside screens. Nothing can be reached through it before it is ready. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Opens a screen of a stack. One that is open already is returned to, and what lies above it closes; without `pop`
 * the navigators would stack a second one.
 */
export function openScreen(navigator: string, screen: string, params?: object): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.navigate(navigator, { screen, params, pop: true }, { pop: true }));
}
