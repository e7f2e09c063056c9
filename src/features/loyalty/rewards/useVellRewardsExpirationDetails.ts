import { useEffect } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import {
  getVellRewardsExpirationDetails,
  type VellRewardsExpirationDetails,
} from '#/foundation/vellRewardsPoints';

type Balance = { availablePoints?: number; expirationDate?: string };

/** The customer's available points, and a warning if they expire soon. */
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

  // With an unreadable date, the points count as valid.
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
