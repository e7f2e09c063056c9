import { setupListeners } from '@reduxjs/toolkit/query';
import { useEffect } from 'react';
import { onConnectionChange } from '#/platform/connection';
import { CustomStore } from '../store/store';

/** Lets what is on the screen be asked for again once the phone is back online. */
export function useReconnect(): void {
  useEffect(
    () =>
      setupListeners(CustomStore.dispatch, (dispatch, { onOnline, onOffline }) =>
        onConnectionChange((isOnline) => dispatch(isOnline ? onOnline() : onOffline())),
      ),
    [],
  );
}
