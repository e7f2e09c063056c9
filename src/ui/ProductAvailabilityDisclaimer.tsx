import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from './Typography';

export function ProductAvailabilityDisclaimer() {
  return (
    <View style={styles.footer} testID={testIds.menu.productAvailabilityFooter}>
      <Typography.HintText style={styles.text}>{appCopy.productAvailabilityDisclaimer}</Typography.HintText>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { margin: spacing.spaceFive, marginBottom: spacing.spaceThree },
  text: { color: colors.neutral.black800 },
});
