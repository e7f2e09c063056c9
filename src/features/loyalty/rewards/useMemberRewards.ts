import { useFocusEffect } from '@react-navigation/native';
import { useGetPointsQuery, useGetRewardsQuery } from 'client-core';
import { useCallback } from 'react';
import { useQueryRetries } from '#/navigation/useRetries';
import customerSelectors from '#/state/customerSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useRewardsInfo } from './useRewardsInfo';
import { useVellRewardsExpirationDetails } from './useVellRewardsExpirationDetails';

/** The member's points and rewards, without those that the cart already uses. */
export function useMemberRewards() {
  // After signing out, the screen stays for a moment, and must not send requests without a token.
  const skip = !useAppSelector(customerSelectors.authTokenSelector);
  const points = useGetPointsQuery(undefined, { skip });
  const rewards = useGetRewardsQuery(undefined, { skip });
  useQueryRetries(points);
  useQueryRetries(rewards);

  const { refetch } = rewards;
  useFocusEffect(
    useCallback(() => {
      if (!skip) void refetch();
    }, [skip, refetch]),
  );

  const expirationDetails = useVellRewardsExpirationDetails({
    availablePoints: points.currentData?.currentValue ?? 0,
    expirationDate: points.currentData?.expiringValueDate,
  });
  const { finalAvailablePoints } = expirationDetails;
  const pointsInCart = useAppSelector(orderSelectors.appliedLoyaltyPointsSelector);
  return {
    // Not busy during later reloads, because the rows would be animated again each time the customer returns.
    isBusy: [points, rewards].some(({ isFetching, currentData }) => isFetching && !currentData),
    // Stays true while they are loaded again by themselves, so that the error is only told once.
    isFailed: points.error !== undefined || rewards.error !== undefined,
    reload: () => {
      for (const query of [points, rewards]) if (query.isError) void query.refetch();
    },
    expirationDetails,
    // Without the points, it is unknown which rewards can be redeemed.
    rewardsInfo: useRewardsInfo({
      finalAvailablePoints: points.currentData && finalAvailablePoints - pointsInCart,
      rewards: rewards.currentData,
    }),
    offersInCart: useAppSelector(orderSelectors.offersInCartSelector(rewards.currentData)),
  };
}
