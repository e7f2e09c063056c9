/*
 * Shows a full-width, pressable row with a title. The title is drawn here, while all other
 * properties go straight to the `Pressable`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Typography } from '#/ui/Typography';

type AdditionalButtonListItemProps = {
  title: string;
  onPress: () => void;
  testID?: string;
  /**
   * If left out, screen readers fall back to the title's text.
   */
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/** A simple row that opens more information. */
export function AdditionalButtonListItem({ title, ...pressable }: AdditionalButtonListItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      fsClass={FsClasses.unmask}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      {...pressable}
    >
      <Typography.LargeParagraphSemiBold>{title}</Typography.LargeParagraphSemiBold>
    </Pressable>
  );
}

/**
 * Only the top has a border, so stacked rows are separated by a single line and the last has none
 * below it.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
    borderTopWidth: 1,
    borderTopColor: colors.neutral.black200,
  },
  pressed: { backgroundColor: colors.neutral.black100 },
});
