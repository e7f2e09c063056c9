import {
  type Cart,
  currentSession,
  DiningOccasion,
  isSameHandOver,
  isSameOrder,
  orderedLines,
} from 'client-core';
import { isFormNotValid, isPageLost } from 'payment-sdk';
import { shapeCustomerPayload } from '#/features/cart/shapeCustomerPayload';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { variables } from '#/foundation/settings/variables';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { longestDoubleTap, wait } from '#/foundation/wait';
import { quietly } from '#/platform/quietly';
import { showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { readCustomerId } from '#/state/readCustomerId';
import type { AppDispatch, RootState } from '#/state/rootState';
import { ContactInfoSectionName, type RegisteredForms, validateForms } from './checkoutForms';
import { setIsPlacingOrder } from './checkoutStateSlice';
import { awaitCartChanges, dropTip, setRecipient, updateDeliveryInstructions } from './completeCart';
import { withCountryCode } from './contact/phoneDigits';
import { handlePlaceOrderFailure } from './handlePlaceOrderFailure';
import { handlePlaceOrderSuccess } from './handlePlaceOrderSuccess';
import { getFormsOfPayment, isKnownCard, isTippedByHand, type PaymentChoice } from './payment/formsOfPayment';
import { sendOnce } from './sendOnce';
import { type OrderAnalytics, orderFacts, purchaseOf, reportOf, type SentOrder, underId } from './sentOrder';
import { settleFormerOrder } from './settleFormerOrder';
import { shownOrder, showChangedOrder, withTip } from './shownOrder';

/** The checkout as it stands at a press on "Place Order". */
export type CheckoutPress = {
  forms: RegisteredForms;
  payment: PaymentChoice;
  isPaymentMethodOffered: boolean;
  hasGiftCardWarning: boolean;
  showPaymentMethods: () => void;
  /** Where, when and what, at the top of the page. */
  showOrder: () => void;
  /** The order as the customer last had reason to look there. */
  seenOrder: { current?: Cart };
  deliveryInstructions: string;
  isContactlessChecked: boolean;
  isSmsChecked: boolean;
  promoEmailOptin: boolean;
  analytics: OrderAnalytics;
  confirmPayment: SentOrder['confirmPayment'];
};

/** One press is one order: while one is under way, whatever screen it came from, another press does nothing. */
export const placeOrder =
  (press: CheckoutPress) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { checkoutState, order } = getState();
    if (!order.cart || checkoutState.isPlacingOrder) return;
    dispatch(setIsPlacingOrder(true));
    try {
      await dispatch(sendOrder(press));
    } catch (message) {
      recordAppError({ file: 'useCheckoutModal', location: 'handleCheckoutButton', message });
      showToast({
        type: 'errorToast',
        text1: `There was an issue with using ${press.payment.selectedPaymentMethod}`,
        text2: adviceOn(message),
        props: { dismissable: true },
      });
      press.showPaymentMethods();
    } finally {
      dispatch(setIsPlacingOrder(false));
    }
  };

function adviceOn(error: unknown): string {
  if (isFormNotValid(error)) return 'Please check your card details.';
  if (isPageLost(error)) return 'The card form had to be opened again. Please enter your card once more.';
  return 'Please try a different form of payment.';
}

const sendOrder =
  (press: CheckoutPress) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { analytics, confirmPayment, forms, isContactlessChecked: contactless, payment } = press;
    const { selectedPaymentMethod } = payment;
    const session = currentSession();
    const { autoLocalizationInfo: chosenPlace } = getState().appState;
    const shown = shownOrder(getState());
    tellOfPress(press, getState());

    if (!(await isFilledIn(press))) return;
    const tellOfChange = async () => {
      press.showOrder();
      await dispatch(showChangedOrder());
      press.seenOrder.current = shownOrder(getState());
      // A second tap that was meant for the order as it was must not send it as it is now.
      await wait(longestDoubleTap);
    };
    // A change whose answer was lost, or one made on another phone, may have come to the page since.
    const { current: seen } = press.seenOrder;
    if (shown && seen && !isSameHandOver(seen, shown)) return tellOfChange();
    const orderAgain = () => void dispatch(placeOrder(press));
    if (!shown || !(await dispatch(settleFormerOrder(shown, orderAgain)))) return;
    const { isGuest, searchAddress } = getState().customer;
    const contact = shapeCustomerPayload(searchAddress, forms.get(ContactInfoSectionName)?.formRef);
    const customer = dispatch(readCustomerId());

    const hasChanged = await dispatch(awaitCartChanges());
    const isWithoutTip = isTippedByHand(selectedPaymentMethod);
    if (isWithoutTip && !(await dispatch(dropTip()))) return;
    const { cart, cartId = '', store } = getState().order;
    if (!cart) return;
    // A tip that was on its way at the press counts as shown.
    const agreed = withTip(shown, isWithoutTip ? 0 : (hasChanged ? cart : shown).tip);
    const isAsAgreed = () => {
      const { cart: current } = getState().order;
      return current !== undefined && isSameOrder(agreed, current);
    };

    const formsOfPayment = await getFormsOfPayment(agreed, payment);
    if (!isKnownCard(payment)) tellOfPayment(press, cart);
    const { email, firstName, lastName } = contact;
    const phone = withCountryCode(contact.phone);
    if (!(await dispatch(setRecipient({ email, firstName, lastName, phoneNumber: phone })))) return;
    if (!store?.storeNumber) throw new Error('The store has no number.');
    if (!isAsAgreed()) return tellOfChange();
    const { deliveryInstructions } = press;
    if (!(await dispatch(updateDeliveryInstructions(deliveryInstructions, cart, store)))) return;
    if (!isAsAgreed()) return tellOfChange();

    const payload = {
      storeNumber: store.storeId,
      cartId,
      deliveryInstructions: contactless ? variables.DELIVERY_INSTRUCTIONS_CONTACTLESS : deliveryInstructions,
      formsOfPayment,
      gratuity: 0,
      smsOrderUpdate: { smsConsent: press.isSmsChecked, phone },
      emailOptin: press.promoEmailOptin,
      contactless,
    };
    const isCarryout = agreed.occasionId !== DiningOccasion.DELIVERY;
    const sent = {
      ...orderFacts(cart, store),
      customerId: await customer,
      lines: orderedLines(agreed),
      purchase: purchaseOf({ cart, isCarryout, store }),
      sentAt: Date.now(),
      total: agreed.total,
    };
    const { order: placed, error, isInDoubt } = await dispatch(sendOnce(payload, sent));
    const savedCard = selectedPaymentMethod === PaymentMethods.CreditDebit && payment.selectedSavedPayment;
    const lacksSecurityCode = Boolean(savedCard && !savedCard.securityCode);
    const order: SentOrder = {
      analytics,
      cart,
      cartId,
      chosenPlace,
      confirmPayment,
      contact,
      customerId: sent.customerId,
      hasTimeConflict: orderSelectors.cartHasScheduleAheadConflict(getState()),
      isCarryout,
      isGuest,
      lacksSecurityCode,
      selectedPaymentMethod,
      session,
      store,
    };
    if (placed) return dispatch(handlePlaceOrderSuccess(order, placed));
    handlePlaceOrderFailure(order, error, isInDoubt);
    if (lacksSecurityCode) press.showPaymentMethods();
  };

/** Whether the forms and the chosen way to pay hold what an order needs; shows the customer what is missing. */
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
