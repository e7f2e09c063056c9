import { type Cart, currentSession, isOrderInDoubt, paymentApiTokenization } from 'client-core';
import { shapeCustomerPayload } from '#/features/cart/shapeCustomerPayload';
import { variables } from '#/foundation/look/variables';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { quietly } from '#/platform/quietly';
import { showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import { setUnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { ContactInfoSectionName, type RegisteredForms, validateForms } from './checkoutForms';
import { setIsPlacingOrder } from './checkoutStateSlice';
import { awaitCartChanges, dropTip, setRecipient, updateDeliveryInstructions } from './completeCart';
import { withCountryCode } from './contact/phoneDigits';
import { handlePlaceOrderFailure } from './handlePlaceOrderFailure';
import { handlePlaceOrderSuccess } from './handlePlaceOrderSuccess';
import { getFormsOfPayment, isKnownCard, isTippedByHand, type PaymentChoice } from './payment/formsOfPayment';
import { type OrderAnalytics, orderFacts, orderParameters, type SentOrder } from './sentOrder';

/** The checkout as it stands at a press on "Place Order". */
export type CheckoutPress = {
  forms: RegisteredForms;
  payment: PaymentChoice;
  isPaymentMethodOffered: boolean;
  hasGiftCardWarning: boolean;
  showPaymentMethods: () => void;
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
        text2: 'Please try a different form of payment.',
        props: { dismissable: true },
      });
      press.showPaymentMethods();
    } finally {
      dispatch(setIsPlacingOrder(false));
    }
  };

const sendOrder =
  (press: CheckoutPress) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { analytics, confirmPayment, forms, isContactlessChecked: contactless, payment } = press;
    const { selectedPaymentMethod } = payment;
    const session = currentSession();
    tellOfPress(press, getState());

    if (!(await validateForms(forms))) return;
    if (!press.isPaymentMethodOffered) throw new Error('This form of payment is not offered.');
    if (selectedPaymentMethod === PaymentMethods.GiftCard && !isGiftCardReady(press)) {
      return press.showPaymentMethods();
    }
    const { isGuest, searchAddress } = getState().customer;
    const contact = shapeCustomerPayload(searchAddress, forms.get(ContactInfoSectionName)?.formRef);

    await dispatch(awaitCartChanges());
    if (isTippedByHand(selectedPaymentMethod) && !(await dispatch(dropTip()))) return;
    const isCarryout = appStateSelectors.isCarryoutSelector(getState());
    const { cart, cartId = '', store } = getState().order;
    if (!cart) return;

    const formsOfPayment = await getFormsOfPayment(cart, payment);
    if (!isKnownCard(payment)) tellOfPayment(press, cart);
    const { email, firstName, lastName } = contact;
    const phone = withCountryCode(contact.phone);
    if (!(await dispatch(setRecipient({ email, firstName, lastName, phoneNumber: phone })))) return;
    if (!store?.storeNumber) throw new Error('The store has no number.');
    const { deliveryInstructions } = press;
    if (!(await dispatch(updateDeliveryInstructions(deliveryInstructions, cart, store)))) return;
    const { unansweredOrder } = getState().appState;
    // The store empties the cart of an order that it has taken, also when the phone hasn't heard of it.
    if (!unansweredOrder && getState().order.cart?.total !== cart.total) return tellOfNewPrice();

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
    const { placeCustomerOrder } = paymentApiTokenization.endpoints;
    // An app that is closed before the answer comes looks for the order at its next start.
    const sentAt = unansweredOrder?.sentAt ?? Date.now();
    dispatch(setUnansweredOrder({ ...orderFacts(cart, store), sentAt }));
    const { data, error } = await dispatch(placeCustomerOrder.initiate(payload, { track: false }));
    if (!isOrderInDoubt(error)) dispatch(setUnansweredOrder(undefined));
    const savedCard = selectedPaymentMethod === PaymentMethods.CreditDebit && payment.selectedSavedPayment;
    const lacksSecurityCode = Boolean(savedCard && !savedCard.securityCode);
    const order: SentOrder = {
      ...{ analytics, cart, cartId, confirmPayment, contact, isCarryout, isGuest, selectedPaymentMethod },
      ...{ lacksSecurityCode, session, store },
    };
    if (data) return dispatch(handlePlaceOrderSuccess(order, data));
    handlePlaceOrderFailure(order, error);
    if (lacksSecurityCode) press.showPaymentMethods();
  };

/** The payment was made out for the total that the customer had seen. */
const tellOfNewPrice = () =>
  showToast({
    type: 'errorToast',
    text1: 'The price of your order has changed',
    text2: 'Please check the total and place your order again.',
    props: { dismissable: true },
  });

const isGiftCardReady = ({ hasGiftCardWarning, payment }: CheckoutPress): boolean =>
  Boolean(payment.appliedGiftCard.cardNumber && payment.appliedGiftCard.pin) && !hasGiftCardWarning;

function tellOfPress({ analytics }: CheckoutPress, state: RootState): void {
  const { cart, cartId = '', store } = state.order;
  if (!cart) return;
  const isCarryout = appStateSelectors.isCarryoutSelector(state);
  const { event, replay } = orderParameters({ cart, isCarryout, store }, cartId);
  void quietly(() => analytics.logOrderSubmitted(event, replay));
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
