import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { CloseIcon } from '#/ui/icons/controlGlyphs';

type PromoCodePillProps = {
  /** The label. */
  children: ReactNode;
  onDismiss: () => void;
  disabled?: boolean;
  showSpinner?: boolean;
  /** The promotion's conditions aren't met yet. */
  warning?: boolean;
  testID?: string;
};

export function PromoCodePill({
  children,
  onDismiss,
  disabled = false,
  showSpinner = false,
  warning = false,
  testID,
}: PromoCodePillProps) {
  const color = warning ? colors.warning.orange700 : colors.primary.red700;
  return (
    <View style={[styles.pill, { borderColor: color }]}>
      <View style={styles.label}>{children}</View>
      {showSpinner ? (
        <CustomSpinner size={16} color={color} />
      ) : (
        <Pressable
          onPress={onDismiss}
          disabled={disabled}
          hitSlop={12}
          accessibilityRole="button"
          accessibilityLabel="Remove promotion"
          testID={testID}
        >
          <CloseIcon color={color} testID={testID && `${testID}-closeButton`} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    columnGap: spacing.spaceTwo,
    paddingVertical: 6,
    paddingHorizontal: spacing.spaceFour,
    borderWidth: 1,
    borderRadius: 50,
  },
  label: { flexShrink: 1 },
});
