import { failureKind, FailureKind } from 'client-core';
import type { CCFormOfPayment, PaymentSessionHandle, SavedPaymentMethod } from 'payment-sdk';
import { type CreatedPaymentMethod, createSavedPaymentMethod, type PaymentMethodType } from './korvuPayUtils';

type CardMarks = Pick<CCFormOfPayment, 'cardType' | 'lastFour'>;

export type SavedToAccount = {
  /** The payment as the account has it. */
  created: CreatedPaymentMethod;
  /** Looks it up in the account, for its id. */
  find: () => Promise<SavedPaymentMethod | undefined>;
};

/** Saves a payment to the customer's account. Rejects when it isn't there. */
export async function saveToAccount(
  session: PaymentSessionHandle,
  paymentToken: string,
  type: PaymentMethodType,
  marks: CardMarks,
): Promise<SavedToAccount> {
  // An older card may have the same brand and last digits, such as one whose new expiry date is being saved.
  const before = await session.getSavedPaymentMethods?.();
  const isNew = ({ paymentMethodId }: SavedPaymentMethod) =>
    before?.every((method) => method.paymentMethodId !== paymentMethodId) ?? false;

  const findAlike = async ({ cardType, lastFour }: CardMarks) => {
    const methods = (await session.getSavedPaymentMethods?.()) ?? [];
    return methods.filter((method) => method.cardType === cardType && method.lastFour === lastFour);
  };

  const reply = await createSavedPaymentMethod(paymentToken, type);
  if (reply instanceof Error) {
    // Perhaps only the answer was lost.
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
