import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { useDisableBackGesture } from '#/navigation/useDisableBackGesture';
import { useStatusBar } from '#/navigation/useStatusBar';
import { DoubleTapCatcher } from '#/ui/DoubleTapCatcher';
import { ReloadLink } from '#/ui/ReloadLink';
import { RewardsSkeletonLoader } from '#/ui/skeletons/RewardsSkeletonLoader';
import { Typography } from '#/ui/Typography';
import { RedArea } from '../RedArea';
import { VellRewardsQuestionsSection } from '../VellRewardsQuestionsSection';
import { RewardsAnimatedList } from './RewardsAnimatedList';
import { useMemberRewards } from './useMemberRewards';
import { useRedeemReward } from './useRedeemReward';
import { VellRewardsAuthenticatedContent } from './VellRewardsAuthenticatedContent';
import { VellRewardsAuthenticatedHeader } from './VellRewardsAuthenticatedHeader';

/** The loyalty screen for members, with their points and rewards. */
export function VellRewardsScreen() {
  useDisableBackGesture();
  useStatusBar({ mode: 'light' });
  const { isBusy, isFailed, reload, expirationDetails, rewardsInfo, offersInCart } = useMemberRewards();
  const { redeemReward, redeemingId } = useRedeemReward();
  const fadeIn = useFadeIn();

  const rewardItemProps = (rewardsInfo?.redeemableRewards ?? [])
    .filter((reward) => !offersInCart?.includes(reward))
    .map((reward) => ({
      reward,
      onPress: () => void redeemReward(reward),
      loading: reward.loyaltyRewardId === redeemingId,
    }));

  return (
    <>
      <ScrollView bounces={false} overScrollMode="never" style={styles.screen}>
        <VellRewardsAuthenticatedHeader
          expirationDetails={expirationDetails}
          isLoading={isBusy}
          isError={isFailed}
          fadeIn={fadeIn}
        />
        {isBusy && (
          <RedArea style={styles.loading} testID={testIds.vellRewardsScreen.rewardsLoader}>
            <Animated.View style={fadeIn}>
              <RewardsSkeletonLoader />
            </Animated.View>
          </RedArea>
        )}
        {isFailed && !isBusy && !rewardsInfo && (
          <View style={styles.missing}>
            <Typography.SmallParagraph>Your rewards didn’t load.</Typography.SmallParagraph>
            <ReloadLink onPress={reload} />
          </View>
        )}
        {rewardsInfo && !isBusy && (
          <>
            <RewardsAnimatedList rewardItemProps={rewardItemProps} />
            <VellRewardsAuthenticatedContent
              rewardsInfo={rewardsInfo}
              delay={1500 * rewardsInfo.redeemableRewards.length}
              fadeIn={fadeIn}
              finalAvailablePoints={expirationDetails.finalAvailablePoints}
              offersInCart={offersInCart}
            />
          </>
        )}
        <VellRewardsQuestionsSection />
      </ScrollView>
      {/* Below a reward that was redeemed, the others move up. */}
      <DoubleTapCatcher key={rewardItemProps.length} />
    </>
  );
}

/** Only fades in once per visit, not after later reloads. */
function useFadeIn() {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withDelay(750, withTiming(1, { duration: 1000 })));
  }, [opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral.black100 },
  missing: { alignItems: 'center', paddingTop: spacing.spaceSeven },
  loading: { alignItems: 'center', paddingBottom: 20 },
});
