import { DateTime } from 'luxon';
import { variables } from './settings/variables';

const { REWARDS_EXPIRATION_DATE_FORMAT, REWARDS_EXPIRATION_MSG_DAYS } = variables;
const POINTS_PER_DOLLAR = 2;

export type VellRewardsExpirationDetails = {
  expired: boolean;
  /** 0 once they have expired. */
  finalAvailablePoints: number;
  /** Only present shortly before the points expire. */
  message?: string;
};

/** How many points are left, and whether to warn that they expire soon. Throws when the date can't be read. */
export function getVellRewardsExpirationDetails(
  expirationDate: string,
  points: number,
): VellRewardsExpirationDetails {
  const expiry = DateTime.fromFormat(expirationDate, REWARDS_EXPIRATION_DATE_FORMAT);
  if (!expiry.isValid) throw new Error('Invalid expiration date');

  const left = expiry.diffNow(['days', 'hours']);
  if (expiry.diffNow().toMillis() < 1) return { expired: true, finalAvailablePoints: 0 };
  const isLastDay = expiry.diffNow('hours').hours < 24;
  const days = isLastDay ? 1 : left.days;
  return {
    expired: false,
    finalAvailablePoints: points,
    ...(days <= REWARDS_EXPIRATION_MSG_DAYS && { message: getVellRewardsExpiredMessage(isLastDay, days) }),
  };
}

export function getVellRewardsExpiredMessage(isLastDay: boolean, days: number): string {
  return isLastDay ? 'All your points expire after today!' : `${days} days until all your points expire!`;
}

/** The points that an order earns. Amounts are in cents, and only whole dollars of the total count. */
export function calculateVellRewardsPoints(subtotal: number, fees: readonly { amount: number }[]): number {
  const cents = fees.reduce((sum, { amount }) => sum + amount, subtotal);
  return POINTS_PER_DOLLAR * Math.floor(cents / 100);
}
