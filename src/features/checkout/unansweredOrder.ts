import {
  isRefusal,
  isSameLine,
  orderApiCart,
  orderedLines,
  type OrderResponse,
  paymentApiTokenization,
} from 'client-core';
import { setUnansweredOrder } from '#/state/appStateSlice';
import { readCustomerId } from '#/state/readCustomerId';
import type { AppDispatch, RootState } from '#/state/rootState';

/** In milliseconds. By then a store has taken an order, or never will. */
export const latestArrival = 3 * 60_000;
/** In milliseconds. A cart may have been emptied by hand, and can't tell for ever. */
const longestDoubt = 15 * 60_000;

/**
 * What became of the order whose answer never came: the order itself, if the store has it; null if it was never placed;
 * nothing while nobody knows.
 */
export const findUnansweredOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<OrderResponse | null | undefined> => {
    const { appState, order: latest } = getState();
    const { placedOrders, unansweredOrder } = appState;
    if (!unansweredOrder) return undefined;
    const { isOver = false, lines, sentAt, total } = unansweredOrder;
    const { findSentOrder } = paymentApiTokenization.endpoints;
    // The latest may be no longer followed.
    const knownOrderIds = [latest, ...placedOrders].flatMap(({ orderId }) => orderId ?? []);
    const sought = { sentAt, total, lines, knownOrderIds };
    const request = findSentOrder.initiate(sought, { forceRefetch: true, subscribe: false });
    const { data: order, error } = await dispatch(request);
    if (order) return order;
    // Some customers have no list of orders; their cart still tells.
    if (error && !isRefusal(error)) return undefined;

    const age = Date.now() - sentAt;
    if ((!isOver && age < latestArrival) || !getState().order.cart) return undefined;
    // The service empties the cart of an order that it takes.
    const { getCart } = orderApiCart.endpoints;
    const { data: cart } = await dispatch(
      getCart.initiate(undefined, { forceRefetch: true, subscribe: false }),
    );
    if (cart && orderedLines(cart).some((line) => lines.some((sent) => isSameLine(sent, line)))) return null;
    if (age < longestDoubt) return undefined;
    if (error) dispatch(setUnansweredOrder(undefined));
    return error ? undefined : null;
  };

/** Whether the order in doubt, if there is one, is this customer's; nothing while nobody knows who they are. */
export const isUnansweredOrderOwn =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean | undefined> => {
    const { unansweredOrder } = getState().appState;
    if (!unansweredOrder) return false;
    if (unansweredOrder.customerId === undefined) return true;
    const customerId = await dispatch(readCustomerId());
    return customerId === undefined ? undefined : customerId === unansweredOrder.customerId;
  };
