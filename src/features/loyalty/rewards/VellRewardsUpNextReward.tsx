import type { LoyaltyReward } from 'client-core';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { plainText } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { LinearGradient } from '#/platform/gradient';
import { RemoteImage } from '#/platform/remoteImage';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Star } from '#/ui/icons/stars';
import { Typography } from '#/ui/Typography';
import { rewardProgress } from './rewardProgress';

type VellRewardsUpNextRewardProps = {
  /** Milliseconds before the progress bar is animated. */
  delay: number;
  /** Includes the points that the cart already uses. */
  availablePoints: number;
  reward: LoyaltyReward;
};

const [youAre, pointsWord, awayFrom] = appCopy.vellRewards.upNextRewardMsg;

/** The next reward that the customer can reach, with the progress towards it. */
export function VellRewardsUpNextReward({ delay, availablePoints, reward }: VellRewardsUpNextRewardProps) {
  const { width } = useWindowDimensions();
  const points = availablePoints - useAppSelector(orderSelectors.appliedLoyaltyPointsSelector);
  const { metricValue, imageUrl, title } = reward;
  return (
    <View style={styles.card}>
      <View style={[styles.badge, { left: width / 2 - badgeSize / 1.3 }]}>
        <Star size={35} />
      </View>
      <Typography.HeaderTwo accessibilityRole="header" style={styles.heading}>
        Up Next
      </Typography.HeaderTwo>
      <View>
        <ProgressBar delay={delay} progress={rewardProgress(points, metricValue)} />
        <RemoteImage source={{ uri: imageUrl }} style={styles.picture} />
      </View>
      <Typography.SmallParagraph style={styles.message}>
        {youAre}
        <Typography.SmallParagraphBold>{`${metricValue - points} ${pointsWord}`}</Typography.SmallParagraphBold>
        {`${awayFrom} ${plainText(title)}.`}
      </Typography.SmallParagraph>
    </View>
  );
}

function ProgressBar({ delay, progress }: { delay: number; progress: number }) {
  const filled = useSharedValue(0);
  useEffect(() => {
    filled.set(withDelay(delay, withTiming(progress, { duration: 1000 })));
  }, [delay, progress, filled]);
  const fill = useAnimatedStyle(() => ({ width: `${100 * filled.get()}%` }));
  return (
    <LinearGradient
      colors={[colors.neutral.black500, colors.neutral.black100]}
      style={styles.track}
      testID={testIds.vellRewardsScreen.progressBar}
    >
      <Animated.View style={[styles.fill, fill]} />
    </LinearGradient>
  );
}

const badgeSize = 70;
const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.spaceFive,
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: white,
    ...shadows.blackShadow,
  },
  badge: {
    position: 'absolute',
    top: -badgeSize / 2,
    width: badgeSize,
    height: badgeSize,
    paddingTop: 10,
    alignItems: 'center',
    borderRadius: badgeSize / 2,
    backgroundColor: white,
  },
  heading: { marginBottom: spacing.spaceFour },
  track: { width: '80%', height: 10, borderRadius: 10 },
  fill: { height: 10, borderRadius: 10, backgroundColor: colors.primary.red700 },
  picture: { position: 'absolute', top: -32, right: 0, width: 75, height: 75, borderRadius: 37.5 },
  message: { width: '70%', marginTop: spacing.spaceThree, lineHeight: 20 },
});
