import { isRefusal, orderApiCart, type OrderResponse, paymentApiTokenization } from 'client-core';
import { isErrorActionPayload } from '#/foundation/errorGuards';
import { wait } from '#/foundation/wait';
import type { UnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';

/** What became of an order whose answer was lost. */
export type OrderFate =
  | { is: 'found'; order: OrderResponse }
  /** It never reached the store. */
  | { is: 'missing' }
  /** It may still arrive, or the service couldn't be asked. */
  | { is: 'unknown' }
  /** Nothing will show any more whether the store has it. */
  | { is: 'untraceable' };

/** Milliseconds after which an order either has reached the store, or never will. */
export const latestArrival = 3 * 60_000;
/** Milliseconds after which the cart is no longer a hint, because the customer may have emptied it. */
const longestDoubt = 15 * 60_000;

/** Looks for the order once. `arrival` is the age in milliseconds at which it must have reached the store. */
export const lookForOrder =
  ({ isGuest, lineIds, lines, sentAt, total }: UnansweredOrder, arrival = latestArrival) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<OrderFate> => {
    const { appState, order: latest } = getState();
    // Includes the latest order, which may no longer be in `placedOrders`.
    const knownOrderIds = [latest, ...appState.placedOrders].flatMap(({ orderId }) => orderId ?? []);
    const { findSentOrder } = paymentApiTokenization.endpoints;
    const request = findSentOrder.initiate({ sentAt, total, lines, knownOrderIds }, anew);
    const { data: order, error } = await dispatch(request);
    if (order) return { is: 'found', order };
    // Some customers have no order history. For them, only the cart can show what happened.
    const isForbidden = isGuest && isErrorActionPayload(error) && error.status === 401;
    const isAnswered = !error || isForbidden || isRefusal(error);
    const age = Date.now() - sentAt;
    if (!isAnswered || age < arrival || !getState().order.cart) return { is: 'unknown' };

    // The service empties the cart when it accepts an order, so lines that are still there were never ordered.
    const { data: cart } = await dispatch(orderApiCart.endpoints.getCart.initiate(undefined, anew));
    const isLeft = cart?.items.some(({ cartItemId }) => lineIds?.includes(cartItemId));
    if (isLeft) return { is: 'missing' };
    return { is: age < longestDoubt ? 'unknown' : 'untraceable' };
  };

const anew = { forceRefetch: true, subscribe: false };

/** Milliseconds before each look while the customer waits. The order may take a moment to arrive at the store. */
const pauses = [0, 2_000, 4_000];
/** The age of an order in milliseconds from which on the customer doesn't wait for another look. */
const longestWait = 10_000;

/** Looks for an order that was just sent, a few times at most. */
export const lookWhileWaiting =
  (sent: UnansweredOrder, arrival: number, session: AbortSignal) =>
  async (dispatch: AppDispatch): Promise<OrderFate> => {
    let fate: OrderFate = { is: 'unknown' };
    for (const pause of pauses) {
      await wait(pause);
      if (!session.aborted) fate = await dispatch(lookForOrder(sent, arrival));
      // After signing out, the order can't be looked up any more.
      if (session.aborted) return { is: 'unknown' };
      if (fate.is === 'found' || Date.now() - sent.sentAt > longestWait) break;
    }
    return fate;
  };
