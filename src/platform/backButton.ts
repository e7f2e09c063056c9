import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { BackHandler } from 'react-native';

export type Navigation = Pick<NavigationContainerRef<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack'>;

/** Does nothing on a phone, where the navigation library handles the back button. */
export const followBackButton = (_navigation: Navigation): void => {};

/** Makes the back button call `act` instead of leaving the screen, until the returned function is called. */
export function takeBackButton(act: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    act();
    return true;
  });
  return () => subscription.remove();
}
