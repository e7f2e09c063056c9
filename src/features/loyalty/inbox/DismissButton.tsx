import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { useOneAtATime } from '#/state/useOneAtATime';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { TrashIcon } from '#/ui/icons/controlGlyphs';

type DismissButtonProps = { onPress: () => Promise<unknown>; disabled: boolean };

const { red700 } = colors.primary;
const { white } = colors.neutralUtility;

/** The button that dismisses a message. It spins until that is done or has failed. */
export function DismissButton({ onPress, disabled }: DismissButtonProps) {
  const { isRunning: isDismissing, run } = useOneAtATime();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Dismiss message"
      accessibilityHint={hints.vellRewardsScreen.inboxDismiss}
      aria-busy={isDismissing}
      disabled={disabled || isDismissing}
      onPress={() => void run(onPress)}
      hitSlop={spacing.spaceTwo}
      style={({ pressed }) => [styles.circle, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {({ pressed }) =>
        isDismissing ? <CustomSpinner color={white} /> : <TrashIcon color={iconColor(disabled, pressed)} />
      }
    </Pressable>
  );
}

function iconColor(disabled: boolean, pressed: boolean) {
  if (disabled) return colors.neutral.black700;
  return pressed ? white : red700;
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    top: spacing.spaceFive,
    right: 56,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: white,
    ...shadows.blackShadow,
  },
  pressed: { backgroundColor: red700 },
  disabled: { backgroundColor: colors.neutral.black500 },
});
