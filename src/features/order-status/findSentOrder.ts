import { paymentApiTokenization } from 'client-core';
import { addPlacedOrder, setUnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';

/** Follows an order whose answer an earlier run didn't live to see. */
export const findSentOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { placedOrders, unansweredOrder } = getState().appState;
    if (!unansweredOrder) return;
    const { sentAt, ...facts } = unansweredOrder;
    const { findSentOrder: find } = paymentApiTokenization.endpoints;
    const { data: order } = await dispatch(find.initiate(sentAt, { subscribe: false }));
    // Without an answer the next start asks again.
    if (order === undefined) return;
    dispatch(setUnansweredOrder(undefined));
    if (order && !placedOrders.some(({ orderId }) => orderId === order.orderId))
      dispatch(addPlacedOrder({ ...order, ...facts }));
  };
