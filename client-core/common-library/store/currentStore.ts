import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CoreState } from './coreState';

export type CoreDispatch = ThunkDispatch<CoreState, unknown, UnknownAction>;
export type CoreStore = { getState: () => CoreState; dispatch: CoreDispatch };

let current: CoreStore | undefined;

/** The running store: the core's own until the host sets another. */
export function getStore(): CoreStore {
  if (!current) throw new Error('No store has been set.');
  return current;
}

export function setStore(store: CoreStore) {
  current = store;
}
