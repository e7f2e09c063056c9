import { isSplashScreenOpen } from '#/navigation/splashRoute';
import { setUnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { tellOfLostSight, tellOfMissingOrder } from './doubtAlerts';
import { followFoundOrder } from './followFoundOrder';
import { findUnansweredOrder, isUnansweredOrderOwn } from './unansweredOrder';

/** Looks once for an order whose answer never came, and tells the customer what became of it if that is known. */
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
    // Over the splash screen nobody would know what it is about.
    if (isSplashScreenOpen()) return;
    dispatch(setUnansweredOrder(undefined));
    if (!unansweredOrder?.isOvertaken) tellOfMissingOrder();
  };

/** For a guest who is about to sign in: a member can't look for a guest's order. */
export const leaveUnansweredOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    if (!(await dispatch(isUnansweredOrderOwn()))) return;
    await dispatch(settleUnansweredOrder());
    const { appState, checkoutState } = getState();
    // The one that is being placed tells by itself.
    if (!appState.unansweredOrder || checkoutState.isPlacingOrder) return;
    dispatch(setUnansweredOrder(undefined));
    if (!appState.unansweredOrder.isOvertaken) tellOfLostSight();
  };
