import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { usePressableDownState } from '#/ui/usePressableDownState';

type ChoiceRowProps = {
  label: string;
  hint?: string;
  isChosen: boolean;
  /** Without it the row doesn't answer a finger. */
  onPress?: () => void;
  disabled?: boolean;
  role?: 'radio' | 'checkbox';
  testID: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A row of a builder, which darkens under the finger. Boxes in it take presses of their own. */
export function ChoiceRow({
  label,
  hint,
  isChosen,
  onPress,
  disabled = false,
  role = 'radio',
  testID,
  style,
  children,
}: ChoiceRowProps) {
  const { black100 } = colors.neutral;
  const { white } = colors.neutralUtility;
  const { pressableStyle } = usePressableDownState(onPress ? black100 : white, white);
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled || !onPress}
      accessibilityRole={role}
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-checked={isChosen}
      aria-selected={isChosen}
      testID={testID}
      style={(state) => [styles.row, pressableStyle(state), style]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 98,
    paddingHorizontal: spacing.spaceFive,
    overflow: 'hidden',
  },
});
