import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { AdjustableView, hasAccessibilityActions } from './AdjustableView';
import { Button } from './Button';
import { ButtonType } from './ButtonType';
import { StepButton } from './StepButton';
import { Typography } from './Typography';
import { useIsNarrow } from './useIsNarrow';

export type QuantityPickerFooterProps = {
  /** The price of the whole quantity, in cents. */
  price?: number;
  quantity: number;
  addToCart: () => void;
  increment: () => void;
  decrement: () => void;
  /** Only announced by screen readers; it doesn't limit the quantity. */
  maxQuantity?: number;
  disabled?: boolean;
  loading?: boolean;
  buttonText?: string;
};

/** The footer of builders and product popups, with the quantity and the button that adds to the cart. */
export function QuantityPickerFooter({
  price,
  quantity,
  addToCart,
  increment,
  decrement,
  maxQuantity = 25,
  disabled = false,
  loading = false,
  buttonText = 'Add to Cart',
}: QuantityPickerFooterProps) {
  const ids = testIds.menu;
  const isIdle = !disabled && !loading;
  const onIncrement = isIdle ? increment : undefined;
  const onDecrement = isIdle ? decrement : undefined;
  const priceText = price ? formatPrice(price) : '';
  const isNarrow = useIsNarrow();

  return (
    <View style={[styles.footer, isNarrow && styles.narrow]}>
      <AdjustableView
        value={quantity}
        max={maxQuantity}
        onIncrement={onIncrement}
        onDecrement={onDecrement}
        testID={ids.quantityPickerFooterView}
        style={styles.picker}
      >
        <StepButton step="minus" onPress={onDecrement} testID={ids.quantityPickerFooterDecrement} />
        <Typography.HeaderThree
          testID={ids.quantityPickerFooterValue}
          aria-hidden={hasAccessibilityActions}
          style={styles.quantity}
        >
          {quantity}
        </Typography.HeaderThree>
        <StepButton step="plus" onPress={onIncrement} testID={ids.quantityPickerFooterIncrement} />
      </AdjustableView>
      <View style={styles.button}>
        <Button
          title={priceText ? `${priceText} - ${buttonText}` : buttonText}
          buttonType={ButtonType.Primary}
          onPress={isIdle ? () => addToCart() : undefined}
          loading={loading}
          testID={ids.quantityPickerFooterButton}
          accessibilityLabel={labels.menuScreen.quantityPickerFooter}
          accessibilityHint={hints.menu.quantityPickerFooter(priceText, quantity)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    width: '100%',
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: spacing.spaceFour,
    padding: 20,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.quantityPickerFooterShadow,
  },
  // Leaves the button's text on one line.
  narrow: { gap: spacing.spaceTwo, paddingHorizontal: 10 },
  picker: {
    width: 112,
    flexShrink: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  quantity: { minWidth: spacing.spaceFive, textAlign: 'center' },
  button: { flexShrink: 1 },
});
