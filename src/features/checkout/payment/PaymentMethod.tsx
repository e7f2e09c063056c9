import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { testIds } from '#/foundation/texts/testIds';
import { ApplePay } from '#/ui/icons/paymentMarks';
import { Typography } from '#/ui/Typography';

type PaymentMethodProps = {
  title: PaymentMethods;
  isSelected: boolean;
  onPress: (title: PaymentMethods) => void;
  /** The method's form. It stays mounted while another method is selected, so that nothing typed is lost. */
  children?: ReactNode;
};

export function PaymentMethod({ title, isSelected, onPress, children }: PaymentMethodProps) {
  const isOpen = isSelected && Boolean(children);
  return (
    <View style={styles.card}>
      <Pressable
        onPress={() => {
          if (!isSelected) onPress(title);
        }}
        accessibilityRole="radio"
        aria-checked={isSelected}
        accessibilityLabel={`${title} payment method`}
        accessibilityHint={`Tap to update payment method to ${title}`}
        testID={testIds.checkout.paymentMethod(title)}
        style={({ pressed }) => [styles.row, isOpen && styles.openRow, pressed && styles.pressedRow]}
      >
        <View style={[styles.bar, isSelected && styles.selectedBar]} />
        {title === PaymentMethods.ApplePay ? (
          <ApplePay />
        ) : (
          <Typography.LargeParagraphSemiBold>{title}</Typography.LargeParagraphSemiBold>
        )}
      </Pressable>
      <View aria-hidden={!isOpen} style={!isOpen && styles.closed}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 6,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
  },
  row: {
    paddingVertical: 18,
    paddingHorizontal: spacing.spaceFive,
    borderRadius: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black200,
    backgroundColor: colors.neutralUtility.white,
    overflow: 'hidden',
  },
  openRow: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  pressedRow: { backgroundColor: colors.neutral.black100 },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 8 },
  selectedBar: { backgroundColor: colors.primary.red700 },
  closed: { height: 0, opacity: 0, overflow: 'hidden' },
});
