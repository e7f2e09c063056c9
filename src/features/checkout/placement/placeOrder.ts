import {
  type Cart,
  currentSession,
  DiningOccasion,
  type FormOfPayment,
  isSameHandOver,
  isSameOrder,
  orderedLines,
  type PlaceOrderPayload,
} from 'client-core';
import { isPageClosed, isPageLost } from 'payment-sdk';
import { type CustomerPayload, shapeCustomerPayload } from '#/features/cart/shapeCustomerPayload';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { variables } from '#/foundation/settings/variables';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { longestDoubleTap, wait } from '#/foundation/wait';
import { quietly } from '#/platform/quietly';
import { hideError, showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import type { UnansweredOrder } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { readCustomerId } from '#/state/readCustomerId';
import type { AppDispatch, RootState } from '#/state/rootState';
import { awaitCartChanges, dropTip, setRecipient, updateDeliveryInstructions } from './completeCart';
import { handlePlaceOrderFailure } from './handlePlaceOrderFailure';
import { handlePlaceOrderSuccess } from './handlePlaceOrderSuccess';
import { type OrderAnalytics, orderFacts, purchaseOf, reportOf, type SentOrder, underId } from './sentOrder';
import { shownOrder, showChangedOrder, withTip } from './shownOrder';
import { ContactInfoSectionName, type RegisteredForms, validateForms } from '../checkoutForms';
import { setIsPlacingOrder } from '../checkoutStateSlice';
import { withCountryCode } from '../contact/phoneDigits';
import { getFormsOfPayment, isKnownCard, type PaymentChoice } from '../payment/formsOfPayment';
import { sendOnce, settleFormerOrder } from '../unanswered-order/unansweredOrder';

/** The state of the checkout when "Place Order" is pressed. */
export type CheckoutPress = {
  forms: RegisteredForms;
  payment: PaymentChoice;
  isPaymentMethodOffered: boolean;
  hasGiftCardWarning: boolean;
  /** The tip is given in person, and so isn't part of the order. */
  tipsByHand: boolean;
  showPaymentMethods: () => void;
  /** Scrolls to the top of the page, which shows where, when and what is ordered. */
  showOrder: () => void;
  /** The order as the customer last saw it. */
  seenOrder: { current?: Cart };
  /** The customer knows that an earlier order may still reach the store, and doesn't want to wait for it. */
  isOrderedAgain?: boolean;
  /** The contact details of the first press, whose checkout may be closed when the order is placed again. */
  contact?: CustomerPayload;
  deliveryInstructions: string;
  isContactlessChecked: boolean;
  isSmsChecked: boolean;
  promoEmailOptin: boolean;
  analytics: OrderAnalytics;
  confirmPayment: SentOrder['confirmPayment'];
};

/** The last press that was accepted. That of a customer who has signed out may end after the next one's has begun. */
let latest: CheckoutPress | undefined;

/** Places the order. While one is being placed, from whichever screen, further presses do nothing. */
export const placeOrder =
  (press: CheckoutPress) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { checkoutState, order } = getState();
    if (!order.cart || checkoutState.isPlacingOrder) return;
    const session = currentSession();
    latest = press;
    hideError();
    dispatch(setIsPlacingOrder(true));
    try {
      await dispatch(sendOrder(press));
    } catch (message) {
      recordAppError({ file: 'useCheckoutModal', location: 'handleCheckoutButton', message });
      // The next customer doesn't need to know.
      if (session.aborted) return;
      const texts = textsFor(message, press.payment);
      showToast({ type: 'errorToast', ...texts, props: { dismissable: true } });
      press.showPaymentMethods();
    } finally {
      if (latest === press) dispatch(setIsPlacingOrder(false));
    }
  };

function textsFor(error: unknown, { selectedPaymentMethod }: PaymentChoice) {
  if (isPageClosed(error)) {
    return {
      text1: 'Your order wasn’t placed',
      text2: 'The card form was closed before your card was read.',
    };
  }
  return {
    text1: `There was an issue with using ${selectedPaymentMethod}`,
    text2: isPageLost(error)
      ? 'The card form had to be opened again. Please enter your card once more.'
      : 'Please try a different form of payment.',
  };
}

const sendOrder =
  (press: CheckoutPress) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { analytics, confirmPayment, deliveryInstructions, forms, payment, tipsByHand } = press;
    const { selectedPaymentMethod } = payment;
    const session = currentSession();
    const { autoLocalizationInfo: chosenPlace } = getState().appState;
    const shown = shownOrder(getState());
    // Begins at the press, because a change could fail unnoticed while the forms are read or an earlier order is sought.
    const changing = dispatch(awaitCartChanges());
    tellOfPress(press, getState());

    if (!(await isFilledIn(press))) return;
    // The order on the page may have changed unnoticed: on another phone, or by a request whose answer was lost.
    const { current: seen } = press.seenOrder;
    if (shown && seen && !isSameHandOver(seen, shown)) return dispatch(tellOfChange(press));
    const { isOrderedAgain = false } = press;
    const { isGuest, searchAddress } = getState().customer;
    // Read first, because the customer may close the checkout while an earlier order is being looked for.
    const contact =
      press.contact ?? shapeCustomerPayload(searchAddress, forms.get(ContactInfoSectionName)?.formRef);
    const orderAgain = () => void dispatch(placeOrder({ ...press, contact, isOrderedAgain: true }));
    if (!shown || !(isOrderedAgain || (await dispatch(settleFormerOrder(shown, orderAgain))))) return;
    const customer = dispatch(readCustomerId());

    const changes = await changing;
    if (session.aborted) return;
    // What was changed right before the press, such as a tip or a removed line, may not have been saved.
    if (changes.some(({ error }) => error)) return dispatch(tellOfChange(press));
    if (tipsByHand && !(await dispatch(dropTip()))) return;
    const { cart, cartId = '', store } = getState().order;
    if (!cart) return;
    // A tip that was still being saved at the press counts as seen.
    const agreed = withTip(shown, tipsByHand ? 0 : (changes.length > 0 ? cart : shown).tip);
    const isAsAgreed = () => {
      const { cart: current } = getState().order;
      return current !== undefined && isSameOrder(agreed, current);
    };

    const formsOfPayment = await getFormsOfPayment(agreed, payment);
    // After a sign-out, the cart is the next customer's.
    if (session.aborted) return;
    if (!isKnownCard(payment)) tellOfPayment(press, cart);
    const { email, firstName, lastName } = contact;
    const phoneNumber = withCountryCode(contact.phone);
    if (!(await dispatch(setRecipient({ email, firstName, lastName, phoneNumber })))) return;
    if (!store?.storeNumber) throw new Error('The store has no number.');
    if (!isAsAgreed()) return dispatch(tellOfChange(press));
    if (!(await dispatch(updateDeliveryInstructions(deliveryInstructions, cart, store)))) return;
    if (!isAsAgreed()) return dispatch(tellOfChange(press));

    const customerId = await customer;
    if (session.aborted) return;
    const savedCard = selectedPaymentMethod === PaymentMethods.CreditDebit && payment.selectedSavedPayment;
    const order: SentOrder = {
      analytics,
      cart,
      cartId,
      chosenPlace,
      confirmPayment,
      contact,
      customerId,
      hasTimeConflict: orderSelectors.cartHasScheduleAheadConflict(getState()),
      isCarryout: agreed.occasionId !== DiningOccasion.DELIVERY,
      isGuest,
      lacksSecurityCode: Boolean(savedCard && !savedCard.securityCode),
      selectedPaymentMethod,
      session,
      store,
      unavailableItem: orderSelectors.unavailableItemSelector(getState())?.name,
    };
    const payload = payloadOf(press, order, formsOfPayment);
    const sending = sendOnce(payload, recordOf(order, agreed), isOrderedAgain);
    const { order: placed, error, isInDoubt } = await dispatch(sending);
    if (placed) return dispatch(handlePlaceOrderSuccess(order, placed));
    handlePlaceOrderFailure(order, error, isInDoubt);
    if (order.lacksSecurityCode) press.showPaymentMethods();
  };

/** Shows the customer what has changed about the order, which isn't sent. */
const tellOfChange =
  ({ seenOrder, showOrder }: CheckoutPress) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    showOrder();
    await dispatch(showChangedOrder());
    seenOrder.current = shownOrder(getState());
    // The second tap of a double tap was meant for the old order, and must not send the changed one.
    await wait(longestDoubleTap);
  };

function payloadOf(
  press: CheckoutPress,
  { cartId, contact, store }: SentOrder,
  formsOfPayment: FormOfPayment[],
): PlaceOrderPayload {
  const { deliveryInstructions, isContactlessChecked: contactless } = press;
  return {
    storeNumber: store.storeId,
    cartId,
    deliveryInstructions: contactless ? variables.DELIVERY_INSTRUCTIONS_CONTACTLESS : deliveryInstructions,
    formsOfPayment,
    gratuity: 0,
    smsOrderUpdate: { smsConsent: press.isSmsChecked, phone: withCountryCode(contact.phone) },
    emailOptin: press.promoEmailOptin,
    contactless,
  };
}

/** What the app keeps of an order until the service has answered. */
const recordOf = (order: SentOrder, agreed: Cart): UnansweredOrder => ({
  ...orderFacts(order.cart, order.store),
  customerId: order.customerId,
  isGuest: order.isGuest,
  lineIds: agreed.items.map(({ cartItemId }) => cartItemId),
  lines: orderedLines(agreed),
  purchase: purchaseOf(order),
  sentAt: Date.now(),
  total: agreed.total,
});

/** Whether the forms and the payment method are complete. If not, shows the customer what is missing. */
async function isFilledIn(press: CheckoutPress): Promise<boolean> {
  const { forms, hasGiftCardWarning, isPaymentMethodOffered, payment } = press;
  if (!(await validateForms(forms))) return false;
  if (!isPaymentMethodOffered) throw new Error('This form of payment is not offered.');
  if (payment.selectedPaymentMethod !== PaymentMethods.GiftCard) return true;
  const { cardNumber, pin } = payment.appliedGiftCard;
  if (cardNumber && pin && !hasGiftCardWarning) return true;
  press.showPaymentMethods();
  return false;
}

function tellOfPress({ analytics }: CheckoutPress, state: RootState): void {
  const { cart, cartId = '', store } = state.order;
  if (!cart) return;
  const isCarryout = appStateSelectors.isCarryoutSelector(state);
  const report = reportOf({ cart, isCarryout, store });
  void quietly(() => analytics.logOrderSubmitted(...underId(report, cartId)));
}

function tellOfPayment({ analytics, payment }: CheckoutPress, { items, total = 0 }: Cart): void {
  const parameters = {
    currency: 'USD',
    payment_type: payment.selectedPaymentMethod,
    items: items.map(analyticsUtils.transformCartItemToFirebaseAnalyticsItem),
    value: stringUtils.divideBy100(total),
  };
  void quietly(() => analytics.logAddPaymentInfo(parameters));
}
