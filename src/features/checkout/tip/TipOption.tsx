import { useUpdateTipMutation } from 'client-core';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import checkoutSelectors from '#/state/checkoutSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';

type TipOptionProps = {
  option: {
    title: string;
    /** Cents, with fractions. */
    value: number;
    total: string;
  };
  setCustomTipAmount: (cents: number) => void;
  setOtherPressed: (isOpen: boolean) => void;
};

/** One of the suggested tips. A second press removes it. */
export function TipOption({ option, setCustomTipAmount, setOtherPressed }: TipOptionProps) {
  const [updateTip, { isLoading }] = useUpdateTipMutation();
  const isPlacingOrder = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  const cents = Math.floor(option.value);
  const isSelected = useAppSelector(orderSelectors.cartTip) === cents;

  return (
    <Pressable
      onPress={() => {
        void updateTip(isSelected ? 0 : cents);
        setOtherPressed(false);
        setCustomTipAmount(0);
      }}
      disabled={isPlacingOrder}
      accessibilityRole="button"
      aria-selected={isSelected}
      testID={testIds.checkout.driverTipButton(option.title)}
      style={({ pressed }) => [styles.card, isSelected && styles.selected, pressed && styles.pressed]}
    >
      <Typography.SmallParagraphSemiBold>{option.title}</Typography.SmallParagraphSemiBold>
      {isLoading ? (
        <CustomSpinner color={colors.primary.red700} />
      ) : (
        <Typography.SmallParagraph>{option.total}</Typography.SmallParagraph>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 100,
    flexShrink: 1,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: spacing.spaceOne,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 6,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
  },
  selected: { borderColor: colors.primary.red700 },
  pressed: { backgroundColor: colors.neutral.black100 },
});
