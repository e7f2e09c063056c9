import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { rootReducer } from '#/shell/store/rootReducer';

/** The shape of the app store. Import it as a type only: its reducers reach into every feature. */
export type RootState = ReturnType<typeof rootReducer>;
export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
