import { type Store, type StoreSearchPayload, useStoreSearchMutation } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { reportCaught } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { searchTermOf } from './carryoutSearch';
import { useCarryoutLocalization } from './useCarryoutLocalization';

type StoreSearchInput = { storeSearchPayload: StoreSearchPayload; locationIsProvidedByUser: boolean };

const noStores: Store[] = [];
const { noStoresFound } = appCopy.localization.storeInfo;

/** Shown when the search fails. */
export const searchFailure = 'We can’t look for stores right now';

/** Announces the result of a search to screen readers. */
const tellScreenReader = (text: string) => AccessibilityInfo.announceForAccessibility(text);

/** Searches for stores whenever the customer's location changes, and opens the selected one. */
export function useHandleStoreSearchAndCart({
  storeSearchPayload,
  locationIsProvidedByUser,
}: StoreSearchInput) {
  const { logSelectStore, logViewSearchResults } = useAnalytics();
  const isUsingGpsCoords = useAppSelector(appStateSelectors.isUsingGpsCoordsSelector);
  const occasion = useAppSelector(appStateSelectors.occasionSelector);
  const [selectedStore, setSelectedStore] = useState<Store>();
  const [attempt, setAttempt] = useState(0);
  const [storeSearch, { data, isLoading, isError, isSuccess }] = useStoreSearchMutation();
  const { localizeForCarryout, isLoading: cartLoading } = useCarryoutLocalization();

  const { latitude, longitude, postalCode } = storeSearchPayload;
  const canSearch = locationIsProvidedByUser && Boolean(latitude || postalCode);

  const search = useEffectEvent(() => {
    let isLatest = true;
    void triggerMutationWrapper(storeSearch(storeSearchPayload), {
      onSuccess: (stores) => {
        if (!isLatest) return;
        setSelectedStore(stores[0]);
        const found = stores.length === 1 ? '1 location found' : `${stores.length} locations found`;
        tellScreenReader(stores.length > 0 ? found : noStoresFound);
        logViewSearchResults({ search_term: searchTermOf(storeSearchPayload, isUsingGpsCoords) });
      },
      onError: (error) => {
        if (!isLatest) return;
        reportCaught(error);
        tellScreenReader(searchFailure);
      },
    });
    return () => {
      isLatest = false;
    };
  });
  useEffect(() => (canSearch ? search() : undefined), [canSearch, latitude, longitude, postalCode, attempt]);

  const carryoutFromHereOnPress = () => {
    if (!isSuccess || !selectedStore) return;
    logSelectStore({
      ...analyticsUtils.transformSelectStoreParams(selectedStore),
      occasion,
      localized: true,
    });
    void localizeForCarryout({ selectedStore });
  };

  return {
    selectedStore,
    setSelectedStore: (store: Store) => {
      if (!cartLoading) setSelectedStore(store);
    },
    carryoutFromHereOnPress,
    /** Undefined while a search is running and after it failed. Empty for a place without a position or postal code. */
    storeSearchData: locationIsProvidedByUser && !canSearch ? noStores : data,
    loadingStoreResults: isLoading,
    searchFailed: isError,
    searchAgain: () => setAttempt((former) => former + 1),
    cartLoading,
  };
}
