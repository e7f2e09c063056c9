import type { UnknownAction } from '@reduxjs/toolkit';
import {
  currentSession,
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
  /** The final action of the core's thunk. */
  action: Awaited<ReturnType<ReturnType<typeof updatePizza>>>;
};

/** Replaces a cart line with what was built. If the cart refuses it, the builder keeps its state for another try. */
export const updateLine =
  (kind: 'pizza' | 'wings' | 'deal', cartItemId: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<LineUpdate> => {
    const { update, isGone, bringBack, formerHistory } = builders[kind];
    const before = getState();
    const session = currentSession();
    const action = await dispatch(update(cartItemId));
    const isDone =
      typeof action.payload === 'object' && 'data' in action.payload && Boolean(action.payload.data);
    if (!isDone && !session.aborted) {
      // The core clears the builder and stores what it sent as the line's history, even when the cart refuses it.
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
    // The core has stored what was sent under this id.
    bringBack: (dispatch, _before, cartItemId) => dispatch(editDeal({ cartItemId })),
    formerHistory: ({ dealHistory }, id) =>
      remembered(id, dealHistory[id], OrderActions.setDealHistory, OrderActions.removeDealFromDealHistory),
  },
};

/**
 * Restores the line's former history. Without one, or while the cart's state is uncertain, the line will be reopened
 * from the cart's own data.
 */
function remembered<State>(
  cartItemId: string,
  state: State | undefined,
  set: (entry: { cartItemId: string; state: State }) => UnknownAction,
  remove: (cartItemId: string) => UnknownAction,
): UnknownAction {
  return state && !isCartInDoubt() ? set({ cartItemId, state }) : remove(cartItemId);
}
