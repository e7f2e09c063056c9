import { setupListeners } from '@reduxjs/toolkit/query';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { onConnectionChange } from '#/platform/connection';
import { CustomStore } from '../store/store';

/**
 * Tells the store whether the phone is online and the app in front. What is on the screen is asked for again once the
 * phone is back online, and worked out again once the customer is back: stores close meanwhile.
 */
export function usePhoneState(): void {
  useEffect(
    () =>
      setupListeners(CustomStore.dispatch, (dispatch, { onFocus, onFocusLost, onOnline, onOffline }) => {
        const stopListening = onConnectionChange((isOnline) => dispatch(isOnline ? onOnline() : onOffline()));
        const foreground = AppState.addEventListener('change', (state) =>
          dispatch(state === 'active' ? onFocus() : onFocusLost()),
        );
        return () => {
          stopListening();
          foreground.remove();
        };
      }),
    [],
  );
}
