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

/** The customer's payment choice when "Place Order" was pressed. */
export type PaymentChoice = {
  selectedPaymentMethod: PaymentMethods;
  selectedSavedPayment: SelectedSavedPayment | null;
  /** A card captured earlier in this checkout. */
  CCFormOfPayment: CCFormOfPayment | null;
  setCCFormOfPayment: (card: CCFormOfPayment) => void;
  appliedGiftCard: AppliedGiftCard;
  /** The card form, which has the payment session for creating tokens. */
  cardForm: KorvuCCFormHandle | null;
  initiatePayment: (request: PaymentRequest) => Promise<AuthorisedPayment>;
};

/** Creates the form of payment for the whole order. Rejects with the reason if that fails. */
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

/** Whether the customer pays with a card that was entered earlier. */
export const isKnownCard = ({
  selectedPaymentMethod,
  selectedSavedPayment,
  CCFormOfPayment,
}: PaymentChoice): boolean =>
  selectedPaymentMethod === PaymentMethods.CreditDebit &&
  Boolean(selectedSavedPayment || CCFormOfPayment?.paymentMethod);

/** What each way to pay needs of the card form. Gift cards and the wallet only use its payment session. */
const needs: Record<PaymentMethods, CardFormWait> = {
  [PaymentMethods.CreditDebit]: 'form',
  [PaymentMethods.ApplePay]: 'session',
  [PaymentMethods.GiftCard]: 'session',
  [PaymentMethods.PayInStore]: null,
  [PaymentMethods.Cash]: null,
};

/** Whether what this way to pay needs is still loading. */
export function waitsForCardForm(
  method: PaymentMethods,
  card: CCFormOfPayment | null,
  wait: CardFormWait,
): boolean {
  const need = needs[method];
  if (need === null || (need === 'form' && card)) return false;
  return wait === 'session' || wait === need;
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

/** Required by the payment processor, and the same for all wallet payments. */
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
