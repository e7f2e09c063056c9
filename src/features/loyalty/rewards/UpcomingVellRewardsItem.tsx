import type { LoyaltyReward } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { plainText } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { Typography } from '#/ui/Typography';

type UpcomingVellRewardsItemProps = { reward: LoyaltyReward; inCart?: boolean };

const { rewardItem, rewardItemInCart } = testIds.vellRewardsScreen;

/** A reward that the customer can't afford yet, with its price. */
export const UpcomingVellRewardsItem = ({
  reward: { title, imageUrl, metricValue },
  inCart = false,
}: UpcomingVellRewardsItemProps) => (
  <View style={styles.row} testID={inCart ? rewardItemInCart(title) : rewardItem}>
    <RemoteImage source={{ uri: imageUrl }} style={styles.picture} />
    <Typography.HeadlineOneSemiBold style={styles.title}>{plainText(title)}</Typography.HeadlineOneSemiBold>
    <View style={styles.price}>
      <Typography.SmallParagraphSemiBold
        style={styles.points}
      >{`${metricValue} PTS`}</Typography.SmallParagraphSemiBold>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing.spaceThree,
    paddingHorizontal: spacing.spaceFive,
  },
  picture: { width: 75, height: 75, borderRadius: 37.5 },
  title: { flexShrink: 1, maxWidth: '60%', marginHorizontal: 15, lineHeight: 25 },
  price: {
    minWidth: 57,
    height: 22,
    marginLeft: 'auto',
    paddingHorizontal: spacing.spaceOne,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.neutral.black300,
    borderRadius: 4,
  },
  points: { fontSize: 12, color: colors.neutral.black800 },
});
