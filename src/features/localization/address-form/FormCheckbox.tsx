import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { CheckboxChecked, CheckboxUnchecked } from '#/ui/icons/controlGlyphs';
import { Typography } from '#/ui/Typography';

type FormCheckboxProps = {
  title: string;
  checked: boolean;
  /** The box can't be unticked. */
  isFixed: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
};

export function FormCheckbox({ title, checked, isFixed, disabled, onPress, testID }: FormCheckboxProps) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={checked}
      accessibilityLabel={title}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={styles.row}
    >
      {checked ? (
        <CheckboxChecked fill={isFixed ? colors.neutral.black400 : colors.primary.red700} />
      ) : (
        <CheckboxUnchecked fill={colors.neutral.black100} />
      )}
      <Typography.SmallParagraphSemiBold style={styles.title}>{title}</Typography.SmallParagraphSemiBold>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: spacing.spaceThree },
  title: { flexShrink: 1 },
});
