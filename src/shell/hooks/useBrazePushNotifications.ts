import { useEffect } from 'react';
import { AppState } from 'react-native';
import { onPushEvent } from '#/platform/marketing';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { CustomStore } from '../store/store';

/** Holds the link of a notification that comes before the menu has loaded. Works above the store's provider. */
export function useBrazePushNotifications(): void {
  useEffect(
    () =>
      onPushEvent(({ url }) => {
        const { coldStart } = CustomStore.getState().appState;
        // One without a link must not take the place of a link that is held already.
        if (url && coldStart && AppState.currentState === 'active') {
          CustomStore.dispatch(setDeferedDeepLink(url));
        }
      }),
    [],
  );
}

export default useBrazePushNotifications;
