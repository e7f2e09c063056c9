import { appCopy } from './copy';
import { PaymentMethods } from '../paymentMethods';

const phrases: Readonly<Record<string, string | undefined>> = {
  [PaymentMethods.Cash]: 'with cash',
  [PaymentMethods.PayInStore]: 'to pay in store',
  [PaymentMethods.GiftCard]: 'with a gift card',
};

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
