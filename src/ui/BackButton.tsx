import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { ArrowLeft } from './icons/arrowsAndChevrons';

type BackButtonProps = {
  onPress?: () => void;
  /** Called before `onPress`. */
  analyticsCall?: () => void;
  testID?: string;
  label?: string;
  hint?: string;
  styleInject?: StyleProp<ViewStyle>;
  disabled?: boolean;
};

export function BackButton({
  onPress,
  analyticsCall,
  testID,
  label,
  hint,
  styleInject,
  disabled = false,
}: BackButtonProps) {
  const { neonPink } = colors.accents;
  const { white } = colors.neutralUtility;
  return (
    <Pressable
      onPress={() => {
        analyticsCall?.();
        onPress?.();
      }}
      disabled={disabled}
      hitSlop={spacing.spaceTwo}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      style={({ pressed }) => [styles.circle, { backgroundColor: pressed ? white : neonPink }, styleInject]}
    >
      {({ pressed }) => <ArrowLeft color={pressed ? neonPink : white} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: spacing.spaceSix,
    height: spacing.spaceSix,
    borderRadius: spacing.spaceSix,
    alignItems: 'center',
    justifyContent: 'center',
    ...shadows.redGlow,
  },
});
