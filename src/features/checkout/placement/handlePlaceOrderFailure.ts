import { PaymentMethods } from '#/foundation/paymentMethods';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { appCopy } from '#/foundation/texts/copy';
import * as monitoring from '#/platform/monitoring';
import { quietly } from '#/platform/quietly';
import { recordSpan } from '#/platform/realUserMonitoring';
import { showToast } from '#/platform/toast';
import { reportOf, type SentOrder, underId } from './sentOrder';
import { tellOfDoubt, tellOfLostSight } from '../unanswered-order/doubtAlerts';

/**
 * Handles an order that was refused, or whose fate is unknown (`isInDoubt`). The checkout stays open for another try.
 */
export function handlePlaceOrderFailure(order: SentOrder, error: unknown, isInDoubt: boolean): void {
  const { analytics, selectedPaymentMethod } = order;
  void quietly(() => analytics.logOrderFailed(...underId(reportOf(order), order.cartId)));
  const cause = JSON.stringify(errorRecord(error));
  recordSpan(
    selectedPaymentMethod,
    { component: selectedPaymentMethod, 'workflow.name': cause },
    'MobilePaymentError',
  );
  if (selectedPaymentMethod === PaymentMethods.CreditDebit) reportCardFailure(error);
  if (selectedPaymentMethod === PaymentMethods.ApplePay) endWalletPayment(order, error);

  if (isInDoubt) return order.session.aborted ? tellOfLostSight() : tellOfDoubt();
  const { errorText1, errorText2 } = failureTexts[selectedPaymentMethod];
  const dismissable = selectedPaymentMethod !== PaymentMethods.ApplePay;
  const text2 = remedy(order) ?? errorText2;
  showToast({ type: 'errorToast', text1: errorText1, text2, props: { dismissable } });
}

function remedy(order: SentOrder): string | undefined {
  const { hasTimeConflict, lacksSecurityCode, store, unavailableItem } = order;
  if (hasTimeConflict) {
    return store.allowsFutureOrders
      ? 'The store can’t take it for this time. Please choose another one in your cart.'
      : 'The store is closing, and it wouldn’t be ready in time.';
  }
  if (unavailableItem)
    return `${unavailableItem} isn’t available right now. Please remove it from your cart.`;
  return lacksSecurityCode ? 'Please confirm the CVV of your card' : undefined;
}

const { applePay, cashPayment, creditCardPayment, giftCardPayment, payInStore } = appCopy.checkout;

const failureTexts: Record<PaymentMethods, { errorText1: string; errorText2: string }> = {
  [PaymentMethods.CreditDebit]: creditCardPayment,
  [PaymentMethods.GiftCard]: {
    errorText1: giftCardPayment.checkoutErrorText1,
    errorText2: giftCardPayment.checkoutErrorText2,
  },
  [PaymentMethods.Cash]: cashPayment,
  [PaymentMethods.PayInStore]: payInStore,
  [PaymentMethods.ApplePay]: applePay,
};

function reportCardFailure(error: unknown): void {
  const fields = Object.entries(errorRecord(error)).map(([name, value]) => [
    name,
    typeof value === 'number' || typeof value === 'boolean' ? value : textOf(value),
  ]);
  monitoring.recordEvent('MobileCreditCard', 'CCFailure', Object.fromEntries(fields));
}

function endWalletPayment({ cart, confirmPayment }: SentOrder, error: unknown): void {
  void quietly(() => confirmPayment('failure'));
  const { data, status } = error as { data?: { errorCode?: string }; status?: number };
  const fullError = textOf(errorRecord(error));
  monitoring.recordEvent('NSMobileApplePay', 'paymentFailure', {
    amount: cart.total ?? 0,
    errorCode: data?.errorCode ?? '',
    httpStatus: status ?? '',
    fullError,
  });
  monitoring.recordEvent('NSMobileApplePay', 'applePayError', { placeOrderPayloadError: fullError });
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));
