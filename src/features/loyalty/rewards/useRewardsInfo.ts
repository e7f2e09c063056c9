import type { LoyaltyReward } from 'client-core';

/** The rewards, grouped by whether the customer has enough points. */
export type RewardsInfo = {
  /** Cheapest first. */
  redeemableRewards: LoyaltyReward[];
  /** The first reward that costs more points than the customer has, in the service's order. */
  upNextReward?: LoyaltyReward;
  upcomingRewards: LoyaltyReward[];
};

export function useRewardsInfo({
  finalAvailablePoints,
  rewards,
}: {
  finalAvailablePoints?: number;
  rewards?: LoyaltyReward[];
}): RewardsInfo | undefined {
  if (!rewards || finalAvailablePoints === undefined) return undefined;
  const isInReach = ({ metricValue }: LoyaltyReward) => metricValue <= finalAvailablePoints;
  const [upNextReward, ...upcomingRewards] = rewards.filter((reward) => !isInReach(reward));
  return {
    redeemableRewards: rewards.filter(isInReach).sort((one, other) => one.metricValue - other.metricValue),
    upNextReward,
    upcomingRewards,
  };
}
