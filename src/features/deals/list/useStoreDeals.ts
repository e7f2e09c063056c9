import { type DealProduct, useGetDealsQuery, useGetDealsWithQuickAddPayloadQuery } from 'client-core';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useDecision } from '#/platform/experiments';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** What the deals come in: from the menu a category, with one-tap deals the bare list. */
type DealsRecord = { id?: string; name?: string; products: DealProduct[] };

/** The store's deals, including hidden ones. Requested once the screen's transition is over. */
export function useStoreDeals() {
  const [{ enabled: hasQuickAdd }] = useDecision(featureFlags.dealsWithQuickAddPayload);
  const occasion = useAppSelector(appStateSelectors.occasionSelector);
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const hasComeIn = useScreenIsFocused();
  const request = { occasion, storeNumber };
  const plain = useGetDealsQuery(request, { skip: !hasComeIn || hasQuickAdd });
  const withPayload = useGetDealsWithQuickAddPayloadQuery(request, { skip: !hasComeIn || !hasQuickAdd });
  const { data, isLoading, isFetching, isError, refetch } = hasQuickAdd ? withPayload : plain;
  return {
    data: data as DealsRecord | undefined,
    isLoading: isLoading || !hasComeIn,
    isFetching,
    isError,
    refetch,
  };
}
