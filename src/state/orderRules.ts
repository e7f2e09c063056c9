import type {
  CartDeliveryAddress,
  CartWarning,
  DiningOccasion,
  OrderabilityConflict,
  Store,
} from 'client-core';
import { PromotionNotAppliedReasonType } from 'client-core';
import { DateTime } from 'luxon';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { takesOrders } from '#/foundation/stores/scheduleAhead';
import { addressText } from '#/foundation/texts/addressText';

export function isCheckoutPossible(store?: Store, occasion?: DiningOccasion): boolean {
  if (!store || !occasion) return false;
  return takesOrders(
    store,
    occasion,
    getOptimizelyInstance.isFeatureEnabled(featureFlags.scheduleAheadDisabled),
  );
}

export function formatScheduleAhead(requestedTime?: string): string | undefined {
  if (!requestedTime) return undefined;
  const time = DateTime.fromISO(requestedTime).setLocale('en-US');
  return `Scheduled for:\n${time.toFormat("ccc LLL dd 'at' h:mm a")}`;
}

const scheduleAheadConflicts = [
  'Store closed at promised time',
  'RequestedTime is before minimum future order time',
];

export const hasScheduleAheadConflict = (conflicts?: OrderabilityConflict[] | null): boolean =>
  Boolean(conflicts?.some(({ message }) => scheduleAheadConflicts.includes(message)));

export const hasRedemptionCodeNotFound = ({ reasons }: CartWarning): boolean =>
  Boolean(
    reasons?.some(({ __typename }) => __typename === PromotionNotAppliedReasonType.RedemptionCodeNotFound),
  );

/** The two lines of an address: street, then city with state and postal code. */
export function formatOrderAddress(place?: Store | CartDeliveryAddress) {
  const { address1 = '', address2 = '', city, state, postalCode } = place ?? {};
  return {
    address: address2 ? `${address1}\n${address2}` : address1,
    cityStatePostalCode: addressText(city, [state, postalCode]),
  };
}
