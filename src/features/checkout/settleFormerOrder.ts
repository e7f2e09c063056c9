import { type Cart, isSameLine, orderedLines } from 'client-core';
import { setUnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { askToOrderAgain } from './doubtAlerts';
import { followFoundOrder } from './followFoundOrder';
import { findUnansweredOrder, isUnansweredOrderOwn } from './unansweredOrder';

/**
 * Finds out what became of an earlier order in doubt before another one is sent. Returns whether to send the new one.
 */
export const settleFormerOrder =
  (shown: Cart, orderAgain: () => void) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const { unansweredOrder } = getState().appState;
    if (!unansweredOrder || unansweredOrder.isOvertaken) return true;
    if ((await dispatch(isUnansweredOrderOwn())) === false) return true;
    const forget = () => dispatch(setUnansweredOrder(undefined));
    const order = await dispatch(findUnansweredOrder());
    // `findUnansweredOrder` has given up on it.
    if (!getState().appState.unansweredOrder) return true;
    if (order === undefined) {
      askToOrderAgain(orderAgain);
      return false;
    }
    if (order === null) {
      forget();
      return true;
    }
    await dispatch(followFoundOrder(order));
    // A customer who has pressed for the same things again has them by now.
    const lines = orderedLines(shown);
    const isSame =
      lines.length === unansweredOrder.lines.length &&
      lines.every((line) => unansweredOrder.lines.some((sent) => isSameLine(sent, line)));
    return !isSame;
  };
