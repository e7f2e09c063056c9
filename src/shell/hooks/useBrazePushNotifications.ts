import { useEffect } from 'react';
import { AppState } from 'react-native';
import { onPushEvent } from '#/platform/marketing';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { CustomStore } from '../store/store';

/**
 * Keeps the link of a notification that arrives before the menu has loaded. Uses the store directly, since it runs
 * outside the store's provider.
 */
export function useBrazePushNotifications(): void {
  useEffect(
    () =>
      onPushEvent(({ url }) => {
        const { coldStart } = CustomStore.getState().appState;
        // A notification without a link must not replace a link that is already waiting.
        if (url && coldStart && AppState.currentState === 'active') {
          CustomStore.dispatch(setDeferedDeepLink(url));
        }
      }),
    [],
  );
}

export default useBrazePushNotifications;
