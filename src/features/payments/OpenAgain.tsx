import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Typography } from '#/ui/Typography';

type OpenAgainProps = { onPress: () => void; text?: string };

/** Replaces a form whose payment session or page failed to load, with a button to try again. */
export function OpenAgain({ onPress, text = 'The form could not be loaded.' }: OpenAgainProps) {
  return (
    <View style={styles.row}>
      <Typography.SmallParagraph>{text}</Typography.SmallParagraph>
      <Pressable accessibilityRole="button" onPress={onPress} hitSlop={spacing.spaceThree}>
        <Typography.SmallParagraphBold style={styles.action}>Try Again</Typography.SmallParagraphBold>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.spaceTwo,
    padding: spacing.spaceFive,
  },
  action: { color: colors.primary.red700 },
});
