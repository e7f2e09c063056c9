import type { TypedStartListening } from '@reduxjs/toolkit';
import type { AppDispatch, RootState } from './rootState';

/** Registers a listener of the app store. */
export type StartAppListening = TypedStartListening<RootState, AppDispatch>;
