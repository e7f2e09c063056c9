import type { RewardsTeaser } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { CoreConfigSelectors } from '#/state/coreConfigSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Lock } from '#/ui/icons/accountGlyphs';
import { Typography } from '#/ui/Typography';

const ids = testIds.vellRewardsScreen;

/** Examples of rewards, with their price in points. */
export function RewardsTeasers() {
  const { rewardsTeasers = [] } = useAppSelector(CoreConfigSelectors.menuConfigSelector);
  return (
    <View style={styles.block}>
      <View style={styles.badge}>
        <Lock />
      </View>
      <Typography.HeaderTwo accessibilityRole="header" style={styles.title}>
        {'Earn Points.\nUnlock Rewards.'}
      </Typography.HeaderTwo>
      {rewardsTeasers.map((teaser) => (
        <TeaserRow key={teaser.id} {...teaser} />
      ))}
    </View>
  );
}

const TeaserRow = ({ imageUrl, name, pointValue }: RewardsTeaser) => (
  <View style={styles.row} testID={ids.rewardsTeaserContainer}>
    <RemoteImage
      source={{ uri: imageUrl }}
      style={styles.picture}
      testID={ids.rewardsImage}
      accessibilityIgnoresInvertColors
    />
    <Typography.HeadlineTwoSemiBold style={styles.name} testID={ids.rewardsTeaserText}>
      {name}
    </Typography.HeadlineTwoSemiBold>
    <View style={styles.pill}>
      <Typography.SmallParagraphSemiBold testID={ids.rewardsTeaserPoints}>
        {`${pointValue} PTS`}
      </Typography.SmallParagraphSemiBold>
    </View>
  </View>
);

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: spacing.spaceFive,
    paddingBottom: spacing.spaceSeven,
    rowGap: spacing.spaceFive,
    backgroundColor: white,
  },
  // Overlaps the red area above.
  badge: {
    width: 57,
    height: 57,
    marginTop: -22,
    marginBottom: -spacing.spaceFour,
    alignSelf: 'center',
    borderRadius: 28.5,
    backgroundColor: white,
  },
  title: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceFour },
  picture: { width: 72, height: 72, borderRadius: 36 },
  name: { flex: 1 },
  pill: {
    paddingVertical: spacing.spaceOne,
    paddingHorizontal: spacing.spaceTwo,
    borderWidth: 1,
    borderColor: colors.neutral.black300,
    borderRadius: 4,
    backgroundColor: white,
  },
});
