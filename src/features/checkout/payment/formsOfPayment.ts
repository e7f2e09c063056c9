import type { Cart, FormOfPayment } from 'client-core';
import type { CCFormOfPayment } from 'payment-sdk';
import type { AuthorisedPayment, PaymentRequest } from 'wallet-pay-bridge';
import { generateAppleFormOfPayment, shapeApplePayLineItems } from '#/features/cart/walletPay';
import type {
  CardFormWait,
  KorvuCCFormHandle,
  SelectedSavedPayment,
} from '#/features/payments/card-form/KorvuCCForm';
import { justNumbers } from '#/foundation/forms/cardNumbers';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { buildKeys } from '#/platform/settings';
import type { AppliedGiftCard } from '../checkoutStateSlice';
import { reportWalletError } from './reportWalletError';

/** How the customer pays, as chosen at the press. */
export type PaymentChoice = {
  selectedPaymentMethod: PaymentMethods;
  selectedSavedPayment: SelectedSavedPayment | null;
  /** A card captured earlier in this checkout. */
  CCFormOfPayment: CCFormOfPayment | null;
  setCCFormOfPayment: (card: CCFormOfPayment) => void;
  appliedGiftCard: AppliedGiftCard;
  /** Holds the payment session by which tokens are made. */
  cardForm: KorvuCCFormHandle | null;
  initiatePayment: (request: PaymentRequest) => Promise<AuthorisedPayment>;
};

/** One form of payment for the whole order. Fails with the reason when none comes about. */
export async function getFormsOfPayment(cart: Cart, choice: PaymentChoice): Promise<FormOfPayment[]> {
  const amount = cart.total ?? 0;
  const byCard = (token: string): FormOfPayment[] => [
    { type: 'creditcard', amount, metadata: { token, type: 'CARD' } },
  ];

  switch (choice.selectedPaymentMethod) {
    case PaymentMethods.CreditDebit:
      return byCard(await cardToken(choice));
    case PaymentMethods.GiftCard:
      return byCard(giftCardToken(choice));
    case PaymentMethods.Cash:
    case PaymentMethods.PayInStore:
      return [{ type: 'cash', amount }];
    case PaymentMethods.ApplePay:
      return [await walletPayment(cart, amount, choice)];
  }
}

/** Whether `getFormsOfPayment` pays with what was entered before, and so adds nothing. */
export const isKnownCard = ({
  selectedPaymentMethod,
  selectedSavedPayment,
  CCFormOfPayment,
}: PaymentChoice): boolean =>
  selectedPaymentMethod === PaymentMethods.CreditDebit &&
  Boolean(selectedSavedPayment || CCFormOfPayment?.paymentMethod);

/** Whether a tip is given by hand, and so is no part of the order. */
export const isTippedByHand = (method: PaymentMethods): boolean =>
  method === PaymentMethods.Cash ||
  method === PaymentMethods.PayInStore ||
  method === PaymentMethods.GiftCard;

/** Whether the card form must get ready first. Gift cards and the wallet need its session alone. */
export function waitsForCardForm(
  method: PaymentMethods,
  card: CCFormOfPayment | null,
  wait: CardFormWait,
): boolean {
  if (method === PaymentMethods.CreditDebit) return !card && wait !== null;
  return wait === 'session' && (method === PaymentMethods.GiftCard || method === PaymentMethods.ApplePay);
}

async function cardToken(choice: PaymentChoice): Promise<string> {
  const { cardForm, CCFormOfPayment, selectedSavedPayment: saved, setCCFormOfPayment } = choice;
  if (saved) {
    const { paymentMethodId, name, cardType, lastFour, requiresSecurityCodeBy, securityCode } = saved;
    const token = cardForm?.tokenizeSavedPayment({
      paymentMethodId,
      default: saved.default,
      name,
      cardType,
      lastFour,
      requiresSecurityCodeBy,
      securityCode,
      postal_code: saved.postalCode,
      expiry_month: saved.expiryMonth,
      expiry_year: saved.expiryYear,
    });
    return token || fail('Issue with Saved Payment');
  }
  if (CCFormOfPayment?.paymentMethod) return CCFormOfPayment.paymentMethod;

  const card = await cardForm?.triggerSaveActionAsync();
  if (!card?.paymentMethod) return fail('Issue with Korvu Form');
  setCCFormOfPayment(card);
  return card.paymentMethod;
}

function giftCardToken({ appliedGiftCard: { cardNumber, pin }, cardForm }: PaymentChoice): string {
  if (!cardNumber || !pin) return fail('Issue with Gift Card');
  const card = { cardNumber: justNumbers(cardNumber + pin), securityCode: '' };
  return cardForm?.tokenizeGiftCard(card) || fail('Issue with Korvu tokenizeGiftCard()');
}

/** The payment processor wants one; it is the same for every wallet payment. */
const applicationData = 'YnJldmFy';

async function walletPayment(
  cart: Cart,
  amount: number,
  { cardForm, initiatePayment }: PaymentChoice,
): Promise<FormOfPayment> {
  try {
    const payment = await initiatePayment({
      paymentSummaryItems: shapeApplePayLineItems(cart, amount),
      amount,
    });
    const { paymentMethodDisplayName: displayName, paymentMethodNetwork: network, postalCode } = payment;
    const token = cardForm?.tokenizeApplePay({
      decryptAlias: buildKeys.APPLE_PAY_MERCHANT_ID,
      applicationData,
      token: { paymentData: JSON.parse(payment.paymentToken), paymentMethod: { displayName, network } },
      billingContact: { postalAddress: { postalCode } },
    });
    return generateAppleFormOfPayment(payment, amount, token || fail('Issue with Korvu Form'));
  } catch (error) {
    reportWalletError(error);
    return fail('No form of payment added');
  }
}

function fail(reason: string): never {
  throw new Error(reason);
}
