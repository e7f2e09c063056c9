import type { LoyaltyReward } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { Typography } from '#/ui/Typography';
import { UpcomingVellRewardsItem } from './UpcomingVellRewardsItem';

/** The rewards that are already in the cart. */
export const VellRewardsOffersInCart = ({ offersInCart }: { offersInCart: LoyaltyReward[] }) => (
  <View>
    <Typography.HintSemiBoldCapitalized style={styles.title}>
      {appCopy.vellRewards.rewardsInCart}
    </Typography.HintSemiBoldCapitalized>
    {offersInCart.map((reward, position) => (
      <UpcomingVellRewardsItem key={`${reward.title}${position}`} reward={reward} inCart />
    ))}
    <Typography.HintText style={styles.hint}>{appCopy.vellRewards.redemptionHint}</Typography.HintText>
  </View>
);

const styles = StyleSheet.create({
  title: { textAlign: 'center', marginBottom: spacing.spaceTwo },
  hint: { textAlign: 'center', marginTop: spacing.spaceOne, color: colors.neutral.black800 },
});
