import { setupListeners } from '@reduxjs/toolkit/query';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { onConnectionChange } from '#/platform/connection';
import { CustomStore } from '../store/store';

/**
 * Tells the store when the phone goes online or offline, and when the app comes to the foreground. Data on the screen
 * is then fetched again, and opening hours are checked again.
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
