import {
  isFulfilled,
  isPending,
  isRejected,
  original,
  type ActionReducerMapBuilder,
  type AsyncThunk,
  type Draft,
  type PayloadAction,
} from '@reduxjs/toolkit';
import type { CoreState } from './coreState';
import type { BuilderFailure, CartAnswer } from './createBuilderThunk';

type BuilderState = {
  isCartLoading: boolean;
  awaitedRequest?: string;
  isPriceLoading: boolean;
  price: number;
};
type Config = { state: CoreState; rejectValue: BuilderFailure };

/**
 * Makes a reducer work on the plain state. Builder states contain large parts of the menu, which reading through a
 * draft would copy.
 */
export function plainly<State extends object, Payload = void>(
  reduce: (state: State, payload: Payload) => State,
) {
  return (draft: Draft<State>, { payload }: PayloadAction<Payload>): State =>
    reduce(original(draft) as State, payload);
}

type BuilderThunks<State, Added, Line> = {
  add: AsyncThunk<Added, void, Config>;
  edit: AsyncThunk<State, Line, Config>;
  update: AsyncThunk<CartAnswer, string, Config>;
  price: AsyncThunk<number, void, Config>;
};

/** No longer waiting for the cart. */
export const atRest = { isCartLoading: false, awaitedRequest: undefined };

/** Updates a builder's state as its thunks run. Thunks that end late don't affect an item that was started since. */
export function followThunks<State extends BuilderState, Added, Line>(
  builder: ActionReducerMapBuilder<State>,
  initialState: State,
  { add, edit, update, price }: BuilderThunks<State, Added, Line>,
) {
  const set = (fields: Partial<BuilderState>) =>
    plainly<State, unknown>((state) => ({ ...state, ...fields }));

  type Settled = PayloadAction<unknown, string, { requestId: string }>;
  const ifAwaited =
    <Action extends Settled>(next: (state: State, action: Action) => State) =>
    (draft: Draft<State>, action: Action): State => {
      const state = original(draft) as State;
      return state.awaitedRequest === action.meta.requestId ? next(state, action) : state;
    };

  builder
    .addMatcher(isPending(add, edit, update), (draft, { meta }) => ({
      ...(original(draft) as State),
      isCartLoading: true,
      awaitedRequest: meta.requestId,
    }))
    .addMatcher(
      isRejected(add, edit, update),
      ifAwaited((state) => ({ ...state, ...atRest })),
    )
    .addMatcher(
      isFulfilled(add, update),
      ifAwaited(() => initialState),
    )
    .addMatcher(
      isFulfilled(edit),
      ifAwaited((_state, { payload }) => payload as State),
    )
    .addMatcher(isPending(price), set({ isPriceLoading: true }))
    .addMatcher(isRejected(price), set({ isPriceLoading: false }))
    .addMatcher(
      isFulfilled(price),
      plainly<State, number>((state, payload) => ({ ...state, isPriceLoading: false, price: payload })),
    );
}
