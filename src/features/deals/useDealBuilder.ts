import { useRoute } from '@react-navigation/native';
import { useGetDealBuilderQuery } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { featureFlags } from '#/foundation/featureFlags';
import type { RouteOf } from '#/navigation/routes';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import dealBuilderSelectors from './dealBuilderSelectors';
import { useDealBuilderActions } from './useDealBuilderActions';

/** Loads the deal that the route names, and keeps the multi-step deal screen told of how far it is built. */
export function useDealBuilder(onReady?: () => void) {
  const { params } = useRoute<RouteOf<'MultiStepDealScreen'>>();
  const itemId = params?.itemId ?? '';
  const storeNumber = useAppSelector(orderSelectors.storeIdSelector) ?? '';
  const [{ enabled }] = useDecisionWithVersion(featureFlags.newMultiStepDealsExperience2);
  const isFocused = useScreenIsFocused();
  const { handleSetDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const { data, isError, isFetching, isSuccess, refetch } = useGetDealBuilderQuery(
    { itemId, storeNumber },
    { skip: !itemId || !isFocused },
  );

  const deal = isSuccess && !isFetching && isFocused ? data : undefined;
  const setDeal = useEffectEvent(handleSetDeal);
  const tellReady = useEffectEvent(() => onReady?.());
  useEffect(() => {
    if (deal) void setDeal(deal, () => tellReady());
  }, [deal]);

  return {
    data,
    isError: isError && !isFetching,
    refetch,
    ...useAppSelector(dealBuilderSelectors.dealBuilderSectionsSelector),
    dealBuilderTotalPrice: useAppSelector(dealBuilderSelectors.dealBuilderTotalPriceSelector),
    handleAddDealToCart,
    handleUpdateDeal,
    isNewMultiStepDealsExperienceEnabled: enabled,
  };
}
