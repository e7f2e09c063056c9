import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CoreState } from './coreState';

export type CoreDispatch = ThunkDispatch<CoreState, unknown, UnknownAction>;
export type CoreStore = { getState: () => CoreState; dispatch: CoreDispatch };

let current: CoreStore | undefined;
let makeOwn: (() => CoreStore) | undefined;

/** The running store: the core's own until the host sets another. */
export function getStore(): CoreStore {
  current ??= makeOwn?.();
  if (!current) throw new Error('No store has been set.');
  return current;
}

/** Sets how to create a store if the host doesn't set one. */
export function offerStore(make: () => CoreStore) {
  makeOwn = make;
}

export function setStore(store: CoreStore) {
  current = store;
}
