import type { UnknownAction } from '@reduxjs/toolkit';
import {
  editDeal,
  isCartInDoubt,
  OrderActions,
  type OrderState,
  PizzaBuilderActions,
  updateDeal,
  updatePizza,
  updateWings,
  WingBuilderActions,
} from 'client-core';
import type { AppDispatch, RootState } from '#/state/rootState';

export type LineUpdate = {
  isDone: boolean;
  /** The last one of the core's thunk. */
  action: Awaited<ReturnType<ReturnType<typeof updatePizza>>>;
};

/** Puts what was built in the place of a line. What the cart refuses stays in its builder, for another try. */
export const updateLine =
  (kind: 'pizza' | 'wings' | 'deal', cartItemId: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<LineUpdate> => {
    const { update, isGone, bringBack, formerHistory } = builders[kind];
    const before = getState();
    const action = await dispatch(update(cartItemId));
    const isDone =
      typeof action.payload === 'object' && 'data' in action.payload && Boolean(action.payload.data);
    if (!isDone) {
      // The core takes what it has sent for what the line holds, and lets go of it, also when the cart has refused it.
      if (isGone(getState())) await bringBack(dispatch, before, cartItemId);
      dispatch(formerHistory(before.order, cartItemId));
    }
    return { isDone, action };
  };

type Builder = {
  update: typeof updatePizza | typeof updateWings | typeof updateDeal;
  isGone: (state: RootState) => boolean;
  bringBack: (dispatch: AppDispatch, before: RootState, cartItemId: string) => unknown;
  formerHistory: (before: OrderState, cartItemId: string) => UnknownAction;
};

const builders: Record<'pizza' | 'wings' | 'deal', Builder> = {
  pizza: {
    update: updatePizza,
    isGone: ({ pizzaBuilder }) => !pizzaBuilder.builder.id,
    bringBack: (dispatch, { pizzaBuilder: state }) =>
      dispatch(PizzaBuilderActions.editDealPizza({ cartItemId: state.cartItemId, state })),
    formerHistory: ({ pizzaHistory }, id) =>
      remembered(
        id,
        pizzaHistory[id],
        OrderActions.setPizzaHistory,
        OrderActions.removePizzaFromPizzaHistory,
      ),
  },
  wings: {
    update: updateWings,
    isGone: ({ wingBuilder }) => wingBuilder.builder.wings.length === 0,
    bringBack: (dispatch, { wingBuilder: state }) =>
      dispatch(WingBuilderActions.editDealWings({ cartItemId: state.cartItemId, state })),
    formerHistory: ({ wingHistory }, id) =>
      remembered(id, wingHistory[id], OrderActions.setWingHistory, OrderActions.removeWingFromWingHistory),
  },
  deal: {
    update: updateDeal,
    isGone: ({ dealBuilder }) => !dealBuilder.builder.id,
    // What was sent is noted there.
    bringBack: (dispatch, _before, cartItemId) => dispatch(editDeal({ cartItemId })),
    formerHistory: ({ dealHistory }, id) =>
      remembered(id, dealHistory[id], OrderActions.setDealHistory, OrderActions.removeDealFromDealHistory),
  },
};

/** Without a history the line is reopened as the cart tells it, which is right also when nobody knows yet what it holds. */
function remembered<State>(
  cartItemId: string,
  state: State | undefined,
  set: (entry: { cartItemId: string; state: State }) => UnknownAction,
  remove: (cartItemId: string) => UnknownAction,
): UnknownAction {
  return state && !isCartInDoubt() ? set({ cartItemId, state }) : remove(cartItemId);
}
