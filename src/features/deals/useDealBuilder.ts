import { useNavigation, useRoute } from '@react-navigation/native';
import { useGetDealBuilderQuery } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { featureFlags } from '#/foundation/settings/featureFlags';
import type { RouteOf } from '#/navigation/routes';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import dealBuilderSelectors from './dealBuilderSelectors';
import { useDealBuilderActions } from './useDealBuilderActions';
import { useLetGoOfSentDeal } from './useLetGoOfSentDeal';
import { useShownDeal } from './useShownDeal';

/** Loads the deal that the route names, and provides what the multi-step deal screen shows of it. */
export function useDealBuilder(onReady?: () => void) {
  const { params } = useRoute<RouteOf<'MultiStepDealScreen'>>();
  const itemId = params?.itemId ?? '';
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const [{ enabled }] = useDecisionWithVersion(featureFlags.newMultiStepDealsExperience2);
  const hasComeIn = useScreenIsFocused();
  const navigation = useNavigation();
  const { getState } = useAppStore();
  const { handleSetDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const { data, isError, isFetching, isSuccess, refetch } = useGetDealBuilderQuery(
    { itemId, storeNumber },
    { skip: !itemId || !hasComeIn },
  );

  const deal = isSuccess && !isFetching ? data : undefined;
  const setDeal = useEffectEvent(() => {
    if (deal) void handleSetDeal(deal, onReady, params?.cartItemId);
  });
  useEffect(() => setDeal(), [deal]);

  // All deals share one builder, and a screen opened on top of this one may have put another deal into it.
  const takeBack = useEffectEvent(() => {
    if (getState().dealBuilder.builder.id !== deal?.id) setDeal();
  });
  useEffect(() => navigation.addListener('focus', () => takeBack()), [navigation]);
  useLetGoOfSentDeal(itemId);

  return {
    data,
    isError: isError && !isFetching,
    refetch,
    ...useShownDeal(dealBuilderSelectors.dealBuilderSectionsSelector),
    dealBuilderTotalPrice: useShownDeal(dealBuilderSelectors.dealBuilderTotalPriceSelector),
    handleAddDealToCart,
    handleUpdateDeal,
    isNewMultiStepDealsExperienceEnabled: enabled,
  };
}
