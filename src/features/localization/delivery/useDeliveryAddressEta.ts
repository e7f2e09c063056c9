import { type CustomerAddress, DiningOccasion, isRefusal, useStoreSearchMutation } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { colors } from '#/foundation/look/colors';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { takesOrders } from '#/foundation/stores/scheduleAhead';
import { getDeliveryStatus } from '#/foundation/stores/storeStatus';
import { appCopy } from '#/foundation/texts/copy';
import { useRetries } from '#/navigation/useRetries';
import { useDecision } from '#/platform/experiments';
import { useAppState } from '#/state/useAppState';
import { isOutOfRangeStoreSearchError } from './deliveryErrors';
import { deliverySearchOf } from './deliverySearch';

type DeliveryPlace = Pick<
  CustomerAddress,
  'address1' | 'address2' | 'city' | 'state' | 'postalCode' | 'country'
>;

/** Whether a store delivers to a saved address, and how soon. Requested when the address is first shown. */
export function useDeliveryAddressEta(address: DeliveryPlace) {
  // The result also depends on the time, so it is computed again when the customer returns to the app.
  'use no memo';
  useAppState();
  const [searchStores, { data: stores, isLoading, isUninitialized, error }] = useStoreSearchMutation();
  const [{ enabled: scheduleAheadDisabled }] = useDecision(featureFlags.scheduleAheadDisabled, {
    autoUpdate: true,
  });

  const ask = () =>
    void searchStores({
      ...deliverySearchOf(address),
      country: address.country,
      skipSetSearchAddress: true,
    });
  const askAtFirst = useEffectEvent(ask);
  useEffect(() => askAtFirst(), []);
  useRetries(!stores, () => {
    if (error && !isRefusal(error)) ask();
  });

  const store = stores?.[0];
  const { status, color } = stores
    ? getDeliveryStatus(store)
    : { status: appCopy.localization.storeInfo.deliveryUnavailable, color: colors.neutral.black500 };
  return {
    etaText: status,
    color,
    loading: isLoading || isUninitialized,
    canDeliver: store !== undefined && takesOrders(store, DiningOccasion.DELIVERY, scheduleAheadDisabled),
    /** Retries a failed search. Finding no store doesn't count as a failure. */
    askAgain: () => {
      if (error && !isOutOfRangeStoreSearchError(error)) ask();
    },
  };
}
