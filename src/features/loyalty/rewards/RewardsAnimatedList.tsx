import { RedArea } from '../RedArea';
import { RewardItemAnimated, type RewardItemAnimatedProps } from './RewardItemAnimated';

type RewardItemProps = Omit<RewardItemAnimatedProps, 'index'> & { index?: number };

/** The rewards that can be redeemed now, which come in one after another. */
export const RewardsAnimatedList = ({ rewardItemProps }: { rewardItemProps: RewardItemProps[] }) => (
  <RedArea>
    {rewardItemProps.map(({ reward, onPress, loading }, position) => (
      <RewardItemAnimated
        key={reward.loyaltyRewardId}
        reward={reward}
        onPress={onPress}
        loading={loading}
        index={position + 1}
      />
    ))}
  </RedArea>
);
