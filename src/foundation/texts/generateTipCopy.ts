import { appCopy } from './copy';
import { PaymentMethods } from '../paymentMethods';

/** The payment methods that take no tip online, as the advice on tipping names them. Null for the others. */
const phrases: Partial<Record<string, string | null>> = {
  [PaymentMethods.CreditDebit]: null,
  [PaymentMethods.ApplePay]: null,
  [PaymentMethods.GiftCard]: 'with a gift card',
  [PaymentMethods.PayInStore]: 'to pay in store',
  [PaymentMethods.Cash]: 'with cash',
} satisfies Record<PaymentMethods, string | null>;

/** Whether an order that is paid this way can't include a tip, so that it is given in person. */
export const isTippedByHand = (paymentMethod: PaymentMethods): boolean => Boolean(phrases[paymentMethod]);

/** Explains how to tip when the payment method takes no tip online. Empty for other methods. */
export function generateTipCopy(
  paymentMethod: string | undefined,
  isCarryout: boolean,
  isScheduledWithoutOnlineTip: boolean,
): string {
  if (isScheduledWithoutOnlineTip) return appCopy.checkout.preScheduledOrderTipEtiqutte;
  const phrase = phrases[paymentMethod ?? ''];
  if (!phrase) return '';
  return `Since you've chosen ${phrase}, you can add a tip ${isCarryout ? 'when you arrive' : 'at the door'}.`;
}

export default generateTipCopy;
