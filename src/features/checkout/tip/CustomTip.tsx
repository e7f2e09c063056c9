import { useUpdateTipMutation } from 'client-core';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { testIds } from '#/foundation/texts/testIds';
import { hapticImpact } from '#/platform/haptics';
import checkoutSelectors from '#/state/checkoutSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { Typography } from '#/ui/Typography';
import { enterAmount } from './enterAmount';

type CustomTipProps = { cents: number; setCents: (cents: number) => void };

const { red700 } = colors.primary;
const { white } = colors.neutralUtility;

/** The field for a custom tip. Digits are added at the right, so typing 5, 0, 0 gives $5.00. */
export function CustomTip({ cents, setCents }: CustomTipProps) {
  const [updateTip, { isLoading }] = useUpdateTipMutation();
  const isPlacingOrder = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  const isActive = useAppSelector(orderSelectors.cartTip) === cents && cents !== 0;
  const textColor = isActive ? white : red700;

  return (
    <View style={styles.row}>
      <CustomTextInput
        label="Amount"
        value={formatPrice(cents)}
        onChangeText={(text) => setCents(enterAmount(cents, text))}
        keyboardType="number-pad"
        maxLength={12}
        accessibilityLabel="Tip amount"
        testID={testIds.checkout.customTipInput}
        containerStyle={styles.field}
      />
      <Pressable
        onPress={() => {
          void hapticImpact('light');
          void updateTip(cents);
        }}
        disabled={isPlacingOrder || isLoading}
        accessibilityRole="button"
        aria-selected={isActive}
        testID={testIds.checkout.customTipApplyBtn}
        style={[styles.apply, { backgroundColor: isActive ? red700 : white }]}
      >
        {isLoading ? (
          <CustomSpinner color={textColor} />
        ) : (
          <Typography.SmallParagraphBold style={{ color: textColor }}>Apply</Typography.SmallParagraphBold>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', columnGap: spacing.spaceFour },
  field: { flex: 1 },
  apply: {
    minWidth: 96,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: red700,
    borderRadius: 50,
  },
});
