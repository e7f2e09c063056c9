import { ownStore } from './makeStore';

/** The core's own store, current until the host sets another. */
export const ReduxStore = ownStore();
