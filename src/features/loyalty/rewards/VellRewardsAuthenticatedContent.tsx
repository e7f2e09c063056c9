import type { LoyaltyReward } from 'client-core';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { VellRewardsPromoText } from '#/ui/icons/programmeArtwork';
import { Star } from '#/ui/icons/stars';
import { Typography } from '#/ui/Typography';
import { RedArea } from '../RedArea';
import { UpcomingVellRewardsItem } from './UpcomingVellRewardsItem';
import type { RewardsInfo } from './useRewardsInfo';
import { VellRewardsOffersInCart } from './VellRewardsOffersInCart';
import { VellRewardsUpNextReward } from './VellRewardsUpNextReward';

type VellRewardsAuthenticatedContentProps = {
  fadeIn: AnimatedStyle<ViewStyle>;
  /** Milliseconds before the next reward's progress bar is animated. */
  delay: number;
  rewardsInfo: RewardsInfo;
  /** Includes the points that the cart already uses. */
  finalAvailablePoints?: number;
  offersInCart?: LoyaltyReward[];
};

/** The next reward, the rewards in the cart, and all others. */
export function VellRewardsAuthenticatedContent({
  fadeIn,
  delay,
  rewardsInfo: { upNextReward, upcomingRewards },
  finalAvailablePoints,
  offersInCart = [],
}: VellRewardsAuthenticatedContentProps) {
  const hasCard = upNextReward !== undefined && finalAvailablePoints !== undefined;
  const hasOffers = offersInCart.length > 0;
  return (
    <View style={styles.content}>
      {upNextReward && <RedArea style={styles.band} />}
      <Animated.View style={fadeIn}>
        {hasCard && (
          <View style={styles.card}>
            <VellRewardsUpNextReward
              delay={delay}
              reward={upNextReward}
              availablePoints={finalAvailablePoints}
            />
          </View>
        )}
        {hasOffers && (
          <View style={hasCard ? styles.offersBelowCard : styles.offers}>
            <VellRewardsOffersInCart offersInCart={offersInCart} />
          </View>
        )}
        {hasCard && (
          <View style={styles.slogan}>
            <Star />
            <Typography.SmallParagraphSemiBold style={styles.sloganText}>
              {appCopy.vellRewards.morePointsBiggerRewards}
            </Typography.SmallParagraphSemiBold>
            <Star />
          </View>
        )}
        {upcomingRewards.map((reward, position) => (
          <UpcomingVellRewardsItem key={`${reward.title}${position}`} reward={reward} />
        ))}
        <View style={styles.promotion}>
          <VellRewardsPromoText />
          <Typography.SmallParagraphBold style={styles.rule}>
            {appCopy.vellRewards.earnPoints}
          </Typography.SmallParagraphBold>
        </View>
      </Animated.View>
    </View>
  );
}

const overlap = 80;

const styles = StyleSheet.create({
  content: { backgroundColor: colors.neutralUtility.white },
  band: { height: 120 },
  // Overlaps the red area. With a long message, the card grows and moves the content below.
  card: { minHeight: 122 + overlap, marginTop: -overlap, paddingBottom: spacing.spaceFive },
  offers: { marginTop: spacing.spaceEight },
  offersBelowCard: { marginBottom: 41 },
  slogan: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 15,
    marginHorizontal: spacing.spaceFive,
    marginBottom: spacing.spaceFive,
  },
  sloganText: { flexShrink: 1, fontSize: 12, textAlign: 'center' },
  promotion: { alignItems: 'center', marginTop: spacing.spaceSeven, marginBottom: spacing.spaceEight },
  rule: { letterSpacing: 0.8, textTransform: 'uppercase' },
});
