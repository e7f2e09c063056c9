import { navigationRef } from '#/navigation/navigationRef';
import { type CustomAlertOptions, customAlertShow } from './customAlert';

/**
 * Shows an alert that only makes sense on the current screen. It closes when another one opens, for example from a link
 * or a notification.
 */
export function screenAlertShow(options: CustomAlertOptions): () => void {
  const currentScreen = () => navigationRef.current?.getCurrentRoute()?.key;
  const screen = currentScreen();
  const close = customAlertShow(options);
  const stopWatching = navigationRef.addListener('state', () => {
    if (currentScreen() === screen) return;
    stopWatching();
    close();
  });
  return close;
}
