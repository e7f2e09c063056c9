import { RedArea } from '../RedArea';
import { RewardItemAnimated, type RewardItemAnimatedProps } from './RewardItemAnimated';

type RewardItemProps = Omit<RewardItemAnimatedProps, 'index'>;

/** The rewards that can be redeemed now. They appear one after another. */
export const RewardsAnimatedList = ({ rewardItemProps }: { rewardItemProps: RewardItemProps[] }) => (
  <RedArea>
    {rewardItemProps.map((row, index) => (
      <RewardItemAnimated key={row.reward.loyaltyRewardId} {...row} index={index + 1} />
    ))}
  </RedArea>
);
