import { useEffect } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import {
  getVellRewardsExpirationDetails,
  type VellRewardsExpirationDetails,
} from '#/foundation/vellRewardsPoints';

type Balance = { availablePoints?: number; expirationDate?: string };

/** What the customer can count on, and the notice when it is about to expire. */
export function useVellRewardsExpirationDetails({
  availablePoints,
  expirationDate,
}: Balance): VellRewardsExpirationDetails {
  const details = detailsOf({ availablePoints, expirationDate });
  const unreadableDate = details ? undefined : expirationDate;

  useEffect(() => {
    if (unreadableDate === undefined) return;
    const message = `The points expire on "${unreadableDate}"`;
    recordAppError({ file: 'useVellRewardsExpirationDetails', location: 'expirationDate', message });
  }, [unreadableDate]);

  // Nobody loses points over a date that can't be read.
  return details ?? { expired: false, finalAvailablePoints: availablePoints ?? 0 };
}

function detailsOf({ availablePoints, expirationDate }: Balance): VellRewardsExpirationDetails | undefined {
  if (availablePoints === undefined || !expirationDate) {
    return { expired: false, finalAvailablePoints: availablePoints ?? 0 };
  }
  try {
    return getVellRewardsExpirationDetails(expirationDate, availablePoints);
  } catch {
    return undefined;
  }
}
