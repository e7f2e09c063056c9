import { DiningOccasion, inTime, orderApiCart, type OrderResponse } from 'client-core';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { calculateVellRewardsPoints } from '#/foundation/vellRewardsPoints';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import * as monitoring from '#/platform/monitoring';
import { recordSpan } from '#/platform/realUserMonitoring';
import { showToast, type ToastRequest } from '#/platform/toast';
import {
  addPlacedOrder,
  setOrderConfirmationGuestDetails,
  setShouldShowPostCheckoutPrompt,
  setShowFullActionSheet,
} from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { attempt } from './attempt';
import { reportPurchase } from './reportPurchase';
import { orderFacts, purchaseOf, type SentOrder } from './sentOrder';
import { onOrderSuccess } from '../checkoutStateSlice';

/** Handles an order that the store has accepted. Any later error must not make it look like a failed order. */
export const handlePlaceOrderSuccess =
  (order: SentOrder, reply: OrderResponse) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { cart, contact, customerId, isGuest, selectedPaymentMethod, session, store } = order;

    void attempt('guestDetails', () => {
      if (!isGuest) return;
      const { email: guestEmail, phone: guestPhone } = contact;
      const estimatedPoints = calculateVellRewardsPoints(cart.subtotal ?? 0, cart.fees ?? []);
      dispatch(setOrderConfirmationGuestDetails({ guestEmail, guestPhone, estimatedPoints }));
    });
    dispatch(reportPurchase(purchaseOf(order), reply.orderId));
    void attempt('tellSuccess', () => tellSuccess[selectedPaymentMethod](order, reply));
    void attempt('addPlacedOrder', () => {
      const owner = isGuest ? undefined : (customerId ?? '');
      dispatch(addPlacedOrder({ ...reply, ...orderFacts(cart, store), customerId: owner }));
      dispatch(setShouldShowPostCheckoutPrompt(true));
      dispatch(onOrderSuccess());
    });

    // If the customer has signed out, the next one has their own cart and screen.
    if (session.aborted) return;
    // The same goes for another store that the customer has chosen in the meantime.
    const { autoLocalizationInfo, storeIsOpening } = getState().appState;
    if (storeIsOpening || autoLocalizationInfo !== order.chosenPlace) return;
    await attempt('createCustomerCart', () => inTime(dispatch(freshCart(store.storeId)), longestWait));
    void attempt('openMenu', () => {
      if (!isOrderOpen()) return;
      dispatch(setShowFullActionSheet(true));
      openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
    });
  };

/**
 * Whether the customer still looks at the order or edits one of its lines. On other screens, even above the checkout,
 * they may be building the next order.
 */
const isOrderOpen = (): boolean => {
  const { name, params = {} } = navigationRef.current?.getCurrentRoute() ?? {};
  if (name === ScreenNames.CartScreen || name === ScreenNames.CheckoutScreen) return true;
  return 'cartItemId' in params || 'cartItem' in params;
};

/** Milliseconds to wait for a new cart before showing that the order was placed. */
const longestWait = 5_000;

const freshCart = (storeNumber: string) =>
  orderApiCart.endpoints.createCustomerCart.initiate(
    { storeNumber, occasion: DiningOccasion.CARRYOUT },
    { track: false },
  );

const { cashPayment, giftCardPayment, payInStore } = appCopy.checkout;

const tellSuccess: Record<PaymentMethods, (order: SentOrder, reply: OrderResponse) => void> = {
  [PaymentMethods.CreditDebit]: () => {
    // Otherwise, the menu opens with the order's status.
    if (!isOrderOpen()) showToast({ type: 'successToast', text1: payInStore.successToast1 });
  },
  [PaymentMethods.GiftCard]: () =>
    showToast({
      type: 'successToast',
      text1: giftCardPayment.successToast1,
      text2: 'Gift card payment successful',
      props: { dismissable: true },
    }),
  [PaymentMethods.Cash]: ({ cart: { requestedTime } }, { promisedTime }) => {
    const success: ToastRequest = { type: 'successToast', text1: cashPayment.successToast1 };
    if (!requestedTime || !promisedTime) return showToast(success);
    showToast({ ...scheduledTimes(requestedTime, promisedTime), onHide: () => showToast(success) });
  },
  [PaymentMethods.PayInStore]: () => showToast({ type: 'successToast', text1: payInStore.successToast1 }),
  [PaymentMethods.ApplePay]: ({ cart: { total = 0 }, confirmPayment }) => {
    void attempt('confirmPayment', () => confirmPayment('success'));
    recordSpan(
      'paymentSuccess',
      { component: 'paymentSuccess', 'workflow.name': `amount: ${total}` },
      'NSMobileApplePay',
    );
    monitoring.recordEvent('NSMobileApplePay', 'paymentSuccess', { amount: total });
  },
};

function scheduledTimes(requestedTime: string, promisedTime: string): ToastRequest {
  const [requested, promised] = [new Date(requestedTime), new Date(promisedTime)];
  if (requested.getTime() === promised.getTime()) {
    return { type: 'successToast', text1: 'Schedule Ahead Success', text2: promised.toLocaleString() };
  }
  return {
    type: 'error',
    text1: 'Schedule Ahead Times do not match:',
    text2: `Sent: ${requested.toLocaleString()}\nReceived: ${promised.toLocaleString()}`,
  };
}
