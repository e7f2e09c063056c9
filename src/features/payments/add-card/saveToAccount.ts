import type { CCFormOfPayment, PaymentSessionHandle } from 'payment-sdk';
import { type CreatedPaymentMethod, createSavedPaymentMethod, type PaymentMethodType } from './korvuPayUtils';

type CardMarks = Pick<CCFormOfPayment, 'cardType' | 'lastFour'>;

/** Saves a payment to the customer's account, and gives it as the account has it. Rejects when it isn't there. */
export async function saveToAccount(
  session: PaymentSessionHandle,
  paymentToken: string,
  type: PaymentMethodType,
  marks: CardMarks,
): Promise<CreatedPaymentMethod> {
  const reply = await createSavedPaymentMethod(paymentToken, type);
  if (reply instanceof Error) {
    // Perhaps only the answer was lost.
    const saved = await findSaved(session, marks);
    if (!saved) throw reply;
    return saved;
  }
  const { message, paymentMethod } = reply.createSavedPaymentMethod ?? {};
  if (!paymentMethod) throw new Error(message);
  return paymentMethod;
}

/** By its brand and last digits: the answer to saving a card tells no id. Gift cards have no brand. */
export async function findSaved(session: PaymentSessionHandle, { cardType, lastFour }: CardMarks) {
  const methods = (await session.getSavedPaymentMethods?.()) ?? [];
  return methods.findLast((method) => method.cardType === cardType && method.lastFour === lastFour);
}
