import {
  type Cart,
  currentSession,
  hasServiceFailed,
  isOrderInDoubt,
  isSameLine,
  isSameOrder,
  OrderActions,
  orderApiCart,
  orderedLines,
  type OrderResponse,
  paymentApiTokenization,
  type PlaceOrderPayload,
} from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { isSplashScreenOpen } from '#/navigation/splashRoute';
import {
  addPlacedOrder,
  setShowFullActionSheet,
  setUnansweredOrders,
  type UnansweredOrder,
} from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { readCustomerId } from '#/state/readCustomerId';
import type { AppDispatch, RootState } from '#/state/rootState';
import { askToOrderAgain, tellOfArrival, tellOfLostSight, tellOfMissingOrder } from './doubtAlerts';
import { latestArrival, lookForOrder, lookWhileWaiting, type OrderFate } from './lookForOrder';
import { reportPurchase } from '../placement/reportPurchase';

/*
 * An order whose answer is lost may have reached the store, or may still do so within minutes. So the app keeps a
 * record of what it sends, even across restarts, until the order's fate is known:
 *
 * 1. "Place Order" sends the order and, if the answer is lost, looks for it for some seconds. If it isn't there, the
 *    customer is told that the app keeps looking or, after an error of the service itself, that the order failed.
 * 2. From then on, `useLookForOrder` looks every few seconds. An order that turns up is tracked like any other. One
 *    that isn't there after three minutes is called missing, and one that can't be traced is given up after fifteen.
 * 3. A customer who presses "Place Order" again in the meantime is asked whether to wait or to order again. If the next
 *    answer is lost, too, the app looks for one order after the other.
 * 4. When a guest signs in, the app looks for the last time, because nobody else can look up a guest's order.
 */

type Outcome = {
  order?: OrderResponse;
  error?: unknown;
  /** It is still unknown whether the store has the order. */
  isInDoubt: boolean;
};

/** Sends an order. If the answer is lost, looks for the order while the customer waits. */
export const sendOnce =
  (payload: PlaceOrderPayload, sent: UnansweredOrder, isOrderedAgain: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Outcome> => {
    const session = currentSession();
    const { cart: ordered } = getState().order;
    // Earlier orders, which the app goes on looking for after this one.
    const { unansweredOrders: earlier } = getState().appState;
    const [former, ...others] = earlier;
    const isOvertaken = isOrderedAgain || former?.isOvertaken || former?.isPresumedFailed;
    const overtaken = former ? [{ ...former, isOvertaken }, ...others] : [];
    const keep = (orders: UnansweredOrder[]) => dispatch(setUnansweredOrders(orders));
    const succeed = (order: OrderResponse): Outcome => {
      keep(overtaken);
      return { order, isInDoubt: false };
    };

    keep([sent, ...overtaken]);
    const { placeCustomerOrder } = paymentApiTokenization.endpoints;
    const { data, error } = await dispatch(placeCustomerOrder.initiate(payload, { track: false }));
    if (data) return succeed(data);
    if (!isOrderInDoubt(error)) {
      keep(earlier);
      return { error, isInDoubt: false };
    }

    // After an error of the service itself, an order that isn't there has most likely failed.
    const arrival = hasServiceFailed(error) ? 0 : latestArrival;
    const fate = await dispatch(lookWhileWaiting(sent, arrival, session));
    // The customer is told so at once.
    if (session.aborted && sent.isGuest) keep(overtaken);
    if (fate.is === 'found') {
      dispatch(OrderActions.setOrderId(fate.order.orderId));
      // Only clears the cart if the customer hasn't started another order.
      const { cart } = getState().order;
      if (ordered && cart && isSameOrder(ordered, cart)) dispatch(OrderActions.clearCart());
      return succeed(fate.order);
    }
    if (fate.is !== 'missing') return { error, isInDoubt: true };
    // The customer may still expect the former, and must be asked about it at the next press.
    keep(former && isAwaited(former) ? earlier : [{ ...sent, isPresumedFailed: true }, ...earlier]);
    return { error, isInDoubt: false };
  };

/** Looks for an earlier order before another one is sent. Returns whether to send the new one. */
export const settleFormerOrder =
  (shown: Cart, orderAgain: () => void) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const session = currentSession();
    await dispatch(putOwnFirst());
    const {
      unansweredOrders: [former, ...others],
    } = getState().appState;
    if (!former || !isAwaited(former)) return true;
    const isTheirs = await dispatch(isOwn(former));
    if (isTheirs === false && !former.isGuest) return true;
    const fate = isTheirs === false ? lostSight : await dispatch(lookForOrder(former));
    // The next customer knows nothing of either order.
    if (session.aborted) return false;
    if (fate.is === 'missing') {
      // The customer is ordering it again already.
      dispatch(setUnansweredOrders(others));
      return true;
    }
    if (fate.is === 'unknown') askToOrderAgain(orderAgain);
    else await dispatch(settle(fate));
    if (fate.is !== 'found') return false;
    // A customer who has pressed for the same things again has them by now.
    const lines = orderedLines(shown);
    const isSame =
      lines.length === former.lines.length &&
      lines.every((line) => former.lines.some((sent) => isSameLine(sent, line)));
    return !isSame;
  };

/** Looks once for the order, and acts on its fate. A member's waits until they sign in again. */
export const settleUnansweredOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    await dispatch(putOwnFirst());
    const {
      unansweredOrders: [sought],
    } = getState().appState;
    if (!sought) return;
    const isTheirs = await dispatch(isOwn(sought));
    if (isTheirs === undefined || !(isTheirs || sought.isGuest)) return;
    const fate = isTheirs ? await dispatch(lookForOrder(sought)) : lostSight;
    const { appState, checkoutState } = getState();
    // An order that is just being placed reports its own result.
    if (appState.unansweredOrders[0] !== sought || checkoutState.isPlacingOrder) return;
    await dispatch(settle(fate));
  };

/** Another member's order waits until they sign in again, and must not hold up those of the current customer. */
const putOwnFirst =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { unansweredOrders: orders } = getState().appState;
    if (orders.length < 2) return;
    const current = await dispatch(readCustomerId());
    if (!current || getState().appState.unansweredOrders !== orders) return;
    const others = orders.filter(
      ({ customerId, isGuest }) => customerId && customerId !== current && !isGuest,
    );
    const own = orders.filter((order) => !others.includes(order));
    if (own[0] && own[0] !== orders[0]) dispatch(setUnansweredOrders([...own, ...others]));
  };

/** Of a guest's order after the guest has signed in, or their session was refused. */
const lostSight: OrderFate = { is: 'untraceable' };

/** Whether the order belongs to the current customer. Undefined if the customer can't be identified. */
const isOwn =
  ({ customerId }: UnansweredOrder) =>
  async (dispatch: AppDispatch): Promise<boolean | undefined> => {
    if (customerId === undefined) return true;
    const current = await dispatch(readCustomerId());
    return current === undefined ? undefined : current === customerId;
  };

/** Whether the customer still expects the order. */
const isAwaited = ({ isOvertaken, isPresumedFailed }: UnansweredOrder) => !isOvertaken && !isPresumedFailed;

/** Acts on the order's fate, and tells the customer. */
const settle =
  (fate: OrderFate) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const {
      unansweredOrders: [sought, ...others],
    } = getState().appState;
    if (!sought || fate.is === 'unknown') return;
    if (fate.is === 'found') return dispatch(track(fate.order, sought));
    // Waits until the splash screen is gone, where an alert would be confusing.
    if (isSplashScreenOpen()) return;
    dispatch(setUnansweredOrders(others));
    if (!isAwaited(sought)) return;
    if (fate.is === 'missing') tellOfMissingOrder();
    else tellOfLostSight();
  };

/** Tracks an order that has reached the store. Items that the customer has added since then stay in the cart. */
const track =
  (order: OrderResponse, record: UnansweredOrder) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { isAsap, isOvertaken, purchase, storeAddress1, storeLatitude, storeLongitude } = record;
    const customerId = getState().customer.isGuest ? undefined : (record.customerId ?? '');
    dispatch(addPlacedOrder({ ...order, isAsap, storeAddress1, storeLatitude, storeLongitude, customerId }));
    dispatch(setUnansweredOrders(getState().appState.unansweredOrders.slice(1)));
    dispatch(OrderActions.setOrderId(order.orderId));
    if (purchase) dispatch(reportPurchase(purchase, order.orderId));
    tellOfArrival(isOvertaken);

    // At the start of the app, the cart hasn't loaded yet.
    if (!getState().order.cart) return;
    const { getCart } = orderApiCart.endpoints;
    await dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));
    const isAtCheckout = navigationRef.current?.getCurrentRoute()?.name === ScreenNames.CheckoutScreen;
    if (!isAtCheckout || orderSelectors.cartHasItemsSelector(getState())) return;
    dispatch(setShowFullActionSheet(true));
    openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
  };
