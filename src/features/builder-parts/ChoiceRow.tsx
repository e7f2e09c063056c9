import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { usePressableDownState } from '#/ui/usePressableDownState';

type ChoiceRowProps = {
  label: string;
  hint?: string;
  isChosen: boolean;
  /** Without it, the row can't be pressed. */
  onPress?: () => void;
  disabled?: boolean;
  role?: 'radio' | 'checkbox';
  testID: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  /**
   * Checkboxes at the end of the row. They lie outside the pressable part, because screen readers treat that as one
   * element.
   */
  controls?: ReactNode;
};

/** A row of a builder, which darkens while pressed. */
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
  controls,
}: ChoiceRowProps) {
  const { black100 } = colors.neutral;
  const { white } = colors.neutralUtility;
  const { onPressIn, onPressOut, currentColor } = usePressableDownState(onPress ? black100 : white, white);
  return (
    <View style={[styles.row, { backgroundColor: currentColor }]}>
      <Pressable
        onPress={onPress}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
        disabled={disabled || !onPress}
        accessibilityRole={role}
        accessibilityLabel={label}
        accessibilityHint={hint}
        aria-checked={isChosen}
        aria-selected={isChosen}
        testID={testID}
        style={[styles.choice, style, Boolean(controls) && styles.besideControls]}
      >
        {children}
      </Pressable>
      {Boolean(controls) && <View style={styles.controls}>{controls}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 98,
    paddingHorizontal: spacing.spaceFive,
  },
  besideControls: { paddingRight: 0 },
  controls: { justifyContent: 'center', paddingRight: spacing.spaceFive },
});
