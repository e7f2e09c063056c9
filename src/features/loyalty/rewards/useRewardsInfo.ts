import type { LoyaltyReward } from 'client-core';

/** The rewards as a balance divides them. */
export type RewardsInfo = {
  /** Cheapest first. */
  redeemableRewards: LoyaltyReward[];
  /** The first that costs more than there is, in the service's order. */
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
