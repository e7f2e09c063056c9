import { failureKind, FailureKind } from 'client-core';
import type { CCFormOfPayment, PaymentSessionHandle, SavedPaymentMethod } from 'payment-sdk';
import { type CreatedPaymentMethod, createSavedPaymentMethod, type PaymentMethodType } from './korvuPayUtils';

type CardMarks = Pick<CCFormOfPayment, 'cardType' | 'lastFour'>;

export type SavedToAccount = {
  /** The payment method as saved in the account. */
  created: CreatedPaymentMethod;
  /** Looks the payment method up in the account to get its id. */
  find: () => Promise<SavedPaymentMethod | undefined>;
};

/** Saves a payment method to the customer's account. Rejects if that failed. */
export async function saveToAccount(
  signIn: AbortSignal,
  session: PaymentSessionHandle,
  paymentToken: string,
  type: PaymentMethodType,
  marks: CardMarks,
): Promise<SavedToAccount> {
  // Read first, because an older card may have the same brand and last digits, for example if the customer saves its
  // new expiry date.
  const before = await session.getSavedPaymentMethods?.();
  const isNew = ({ paymentMethodId }: SavedPaymentMethod) =>
    before?.every((method) => method.paymentMethodId !== paymentMethodId) ?? false;

  const findAlike = async ({ cardType, lastFour }: CardMarks) => {
    const methods = (await session.getSavedPaymentMethods?.()) ?? [];
    return methods.filter((method) => method.cardType === cardType && method.lastFour === lastFour);
  };

  // It would be saved to the next customer's account.
  if (signIn.aborted) throw new Error('The customer has signed out');
  const reply = await createSavedPaymentMethod(paymentToken, type);
  if (reply instanceof Error) {
    // Without an answer, the card may have been saved, so the account is checked.
    const created = failureKind(reply) === FailureKind.UNANSWERED && (await findAlike(marks)).find(isNew);
    if (!created) throw reply;
    return { created, find: async () => created };
  }
  const { message, paymentMethod } = reply.createSavedPaymentMethod ?? {};
  if (!paymentMethod) throw new Error(message);
  return {
    created: paymentMethod,
    find: async () => {
      const alike = await findAlike(paymentMethod);
      return alike.find(isNew) ?? alike.at(-1);
    },
  };
}
