import { onOtherScreen } from '#/navigation/navigationRef';
import { type CustomAlertOptions, customAlertShow } from './customAlert';

/**
 * Shows an alert that only makes sense on the current screen. It closes when another one opens, for example from a link
 * or a notification.
 */
export function screenAlertShow(options: CustomAlertOptions): () => void {
  const close = customAlertShow(options);
  const stopWatching = onOtherScreen(() => {
    stopWatching();
    close();
  });
  return close;
}
