import type { PastOrder } from 'client-core';
import { DateTime } from 'luxon';
import { addressText } from '#/foundation/texts/addressText';
import { stringUtils } from '#/foundation/texts/stringUtils';

const { capitalizeFirstLetter, formatPrice, removeUnderscores } = stringUtils;

/** "Mar 3, 2025", in the phone's language and time zone. Empty for an invalid time. */
export function mediumDate(time: string): string {
  const date = DateTime.fromISO(time);
  return date.isValid ? date.toLocaleString(DateTime.DATE_MED) : '';
}

/** "$23.45 • Visa 1234  • +45 points": the amount, the card and the points earned. */
export function orderDetails({ total, paymentMethods, authorizedLoyaltyMetrics }: PastOrder): string {
  const [payment] = paymentMethods ?? [];
  const card =
    payment?.type === 'CARD'
      ? ` • ${capitalizeFirstLetter(removeUnderscores(payment.cardType ?? ''))} ${payment.lastFour ?? ''}`
      : '';
  const points = authorizedLoyaltyMetrics?.pointsEarned;
  return `${formatPrice(total?.amount)}${card}  ${points ? `• +${points} points` : ''}`;
}

type Address = NonNullable<PastOrder['store']>;

export const addressInOneLine = ({ address1, city, state, postalCode }: Address): string =>
  addressText(address1, city, [state, postalCode]);
