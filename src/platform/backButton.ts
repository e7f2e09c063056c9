import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { BackHandler } from 'react-native';

export type Navigation = Pick<NavigationContainerRef<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack'>;

/** The navigation kit listens to a phone's back button by itself. */
export const followBackButton = (_navigation: Navigation): void => {};

/** Has the back button do this, in place of leaving the screen, until the returned function is called. */
export function takeBackButton(act: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    act();
    return true;
  });
  return () => subscription.remove();
}
