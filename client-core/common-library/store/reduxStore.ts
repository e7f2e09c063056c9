import { setStore } from './currentStore';
import { makeStore } from './makeStore';

/** The core's own store, current until the host sets another. */
export const ReduxStore = makeStore();
setStore(ReduxStore);
