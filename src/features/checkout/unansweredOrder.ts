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

/** Milliseconds after which an order either has reached the store, or never will. */
export const latestArrival = 3 * 60_000;
/** Milliseconds after which the cart is no longer a hint, because the customer may have emptied it. */
const longestDoubt = 15 * 60_000;

/**
 * Looks for the order whose answer was lost. Returns the order if the store has it, null if it was never placed, and
 * undefined while that is unknown.
 */
export const findUnansweredOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<OrderResponse | null | undefined> => {
    const { appState, order: latest } = getState();
    const { placedOrders, unansweredOrder } = appState;
    if (!unansweredOrder) return undefined;
    const { isOver = false, lines, sentAt, total } = unansweredOrder;
    const { findSentOrder } = paymentApiTokenization.endpoints;
    // Includes the latest order, which may no longer be in `placedOrders`.
    const knownOrderIds = [latest, ...placedOrders].flatMap(({ orderId }) => orderId ?? []);
    const sought = { sentAt, total, lines, knownOrderIds };
    const request = findSentOrder.initiate(sought, { forceRefetch: true, subscribe: false });
    const { data: order, error } = await dispatch(request);
    if (order) return order;
    // Some customers have no order history. For them, only the cart can show what happened.
    if (error && !isRefusal(error)) return undefined;

    const age = Date.now() - sentAt;
    if ((!isOver && age < latestArrival) || !getState().order.cart) return undefined;
    // The service empties the cart when it accepts an order, so items that are still there were never ordered.
    const { getCart } = orderApiCart.endpoints;
    const { data: cart } = await dispatch(
      getCart.initiate(undefined, { forceRefetch: true, subscribe: false }),
    );
    if (cart && orderedLines(cart).some((line) => lines.some((sent) => isSameLine(sent, line)))) return null;
    if (age < longestDoubt) return undefined;
    if (error) dispatch(setUnansweredOrder(undefined));
    return error ? undefined : null;
  };

/** Whether the order in doubt belongs to the current customer. Undefined if the customer can't be identified. */
export const isUnansweredOrderOwn =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean | undefined> => {
    const { unansweredOrder } = getState().appState;
    if (!unansweredOrder) return false;
    if (unansweredOrder.customerId === undefined) return true;
    const customerId = await dispatch(readCustomerId());
    return customerId === undefined ? undefined : customerId === unansweredOrder.customerId;
  };
