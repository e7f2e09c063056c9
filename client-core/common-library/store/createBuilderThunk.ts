import { createAsyncThunk, type SerializedError, SHOULD_AUTOBATCH } from '@reduxjs/toolkit';
import type { CoreState } from './coreState';
import type { CoreDispatch } from './currentStore';
import type { Cart } from '../model/cart';
import type { GraphQLQueryError, RequestError } from '../network/requestTypes';

export type BuilderApi = { dispatch: CoreDispatch; getState: () => CoreState };

/** Why a builder's thunk failed: a request's error record, or the message of an error on the phone. */
export type BuilderFailure = GraphQLQueryError | SerializedError;

/** What a cart request resolves to. */
export type CartAnswer =
  { data: Cart; error?: undefined } | { data?: undefined; error: RequestError | SerializedError };

/** A thunk that has the reason in its payload when it fails. */
export function createBuilderThunk<Result, Argument = void>(
  type: string,
  run: (argument: Argument, api: BuilderApi) => Promise<Result>,
  { isBrief = false } = {},
) {
  return createAsyncThunk<Result, Argument, { state: CoreState; rejectValue: BuilderFailure }>(
    type,
    async (argument, api) => {
      try {
        return await run(argument, api);
      } catch (failure) {
        return api.rejectWithValue(failure instanceof Error ? failure.message : (failure as BuilderFailure));
      }
    },
    // A brief thunk needn't show at once that it is running: listeners are notified in the next frame, or when it ends.
    { getPendingMeta: () => ({ [SHOULD_AUTOBATCH]: isBrief }) },
  );
}
