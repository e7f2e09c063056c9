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
import type { BuilderFailure, CartResult } from './builderThunk';
import type { CoreState } from './coreState';

type BuilderState = { isCartLoading: boolean; isPriceLoading: boolean; price: number };
type Config = { state: CoreState; rejectValue: BuilderFailure };

/**
 * A case reducer on the plain state. Builder states hold large parts of the menu, and reading them through a draft would
 * copy these.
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
  update: AsyncThunk<CartResult, string, Config>;
  price: AsyncThunk<number, void, Config>;
};

/** What a builder's thunks do to its state. */
export function followThunks<State extends BuilderState, Added, Line>(
  builder: ActionReducerMapBuilder<State>,
  initialState: State,
  { add, edit, update, price }: BuilderThunks<State, Added, Line>,
) {
  const set = (fields: Partial<BuilderState>) =>
    plainly<State, unknown>((state) => ({ ...state, ...fields }));
  builder
    .addMatcher(isPending(add, edit, update), set({ isCartLoading: true }))
    .addMatcher(isRejected(add, edit, update), set({ isCartLoading: false }))
    .addMatcher(isFulfilled(add, update), () => initialState)
    .addMatcher(isFulfilled(edit), (_state, { payload }) => payload)
    .addMatcher(isPending(price), set({ isPriceLoading: true }))
    .addMatcher(isRejected(price), set({ isPriceLoading: false }))
    .addMatcher(
      isFulfilled(price),
      plainly<State, number>((state, payload) => ({ ...state, isPriceLoading: false, price: payload })),
    );
}
