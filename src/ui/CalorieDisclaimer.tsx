import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from './Typography';

/** Shown at the end of every list of food. */
export function CalorieDisclaimer({ marginTop = spacing.spaceFive }: { marginTop?: number }) {
  return (
    <View style={[styles.footer, { marginTop }]} testID={testIds.menu.calorieFooter}>
      <Typography.HintText style={styles.text}>{appCopy.calorieDisclaimer}</Typography.HintText>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { marginHorizontal: spacing.spaceFive, marginBottom: spacing.spaceSix },
  text: { color: colors.neutral.black800 },
});
