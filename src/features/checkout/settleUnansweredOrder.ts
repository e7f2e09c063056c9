import { isSplashScreenOpen } from '#/navigation/splashRoute';
import { setUnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { tellOfLostSight, tellOfMissingOrder } from './doubtAlerts';
import { followFoundOrder } from './followFoundOrder';
import { findUnansweredOrder, isUnansweredOrderOwn } from './unansweredOrder';

/** Looks once for an order whose answer was lost. If its fate is known, tells the customer. */
export const settleUnansweredOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { unansweredOrder } = getState().appState;
    if (!(await dispatch(isUnansweredOrderOwn()))) return;
    const order = await dispatch(findUnansweredOrder());
    const isOvertaken =
      getState().appState.unansweredOrder !== unansweredOrder || getState().checkoutState.isPlacingOrder;
    if (order === undefined || isOvertaken) return;
    if (order) return dispatch(followFoundOrder(order));
    // Waits until the splash screen is gone, where an alert would be confusing.
    if (isSplashScreenOpen()) return;
    dispatch(setUnansweredOrder(undefined));
    if (!unansweredOrder?.isOvertaken) tellOfMissingOrder();
  };

/** Called when a guest signs in, because a member can't look up a guest's order. */
export const leaveUnansweredOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    if (!(await dispatch(isUnansweredOrderOwn()))) return;
    await dispatch(settleUnansweredOrder());
    const { appState, checkoutState } = getState();
    // An order that is just being placed reports its own result.
    if (!appState.unansweredOrder || checkoutState.isPlacingOrder) return;
    dispatch(setUnansweredOrder(undefined));
    if (!appState.unansweredOrder.isOvertaken) tellOfLostSight();
  };
