import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Typography } from '#/ui/Typography';
import { iconSelector, rewardsBenefits } from './rewardsBenefits';

export const MembershipBenefits = () => (
  <View style={styles.block}>
    <Typography.HeaderTwo accessibilityRole="header" style={styles.title}>
      More Great Benefits
    </Typography.HeaderTwo>
    {rewardsBenefits.map(({ icon, title, body }) => (
      <View key={icon} style={styles.row}>
        <View style={styles.icon}>{iconSelector(icon)}</View>
        <View style={styles.text}>
          <Typography.HeadlineOneSemiBold>{title}</Typography.HeadlineOneSemiBold>
          <Typography.SmallParagraph>{body}</Typography.SmallParagraph>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: {
    paddingTop: spacing.spaceSeven,
    paddingHorizontal: spacing.spaceFive,
    rowGap: spacing.spaceSix,
    backgroundColor: colors.neutral.black100,
  },
  title: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 26 },
  icon: { width: '20%', alignItems: 'center' },
  text: { flex: 1 },
});
