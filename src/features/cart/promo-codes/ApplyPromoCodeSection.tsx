import { OrderActions } from 'client-core';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { FormInlineError } from '#/ui/FormInlineError';
import { AppliedPromoCodePills } from './AppliedPromoCodePills';
import { UnappliedPromoCodePills } from './UnappliedPromoCodePills';
import { usePromoCodes } from './usePromoCodes';

/** The field for promo codes, with the cart's current ones. */
export function ApplyPromoCodeSection() {
  const dispatch = useCustomDispatch();
  const promoCodes = usePromoCodes();
  const { handleApplyCode, isLoading } = promoCodes;
  const isUnknown = useAppSelector(orderSelectors.redemptionCodeNotFoundSelector);
  const [code, setCode] = useState('');
  const [isMissing, setIsMissing] = useState(false);

  const apply = () => {
    if (isLoading) return;
    // It would cover the reason why a code is refused.
    Keyboard.dismiss();
    const typed = code.trim();
    setIsMissing(!typed);
    if (typed) void handleApplyCode(typed);
  };
  const error = errorOf({ isMissing, isUnknown });

  return (
    <View style={styles.section}>
      <View style={styles.form}>
        <View style={styles.field}>
          <CustomTextInput
            label="Promo Code"
            value={code.toUpperCase()}
            onChangeText={(text) => {
              setCode(text);
              setIsMissing(false);
            }}
            onFocus={() => dispatch(forgetUnknownCode)}
            onSubmitEditing={apply}
            autoCapitalize="characters"
            autoCorrect={false}
            returnKeyType="done"
            testID={testIds.cart.promoCodeInput}
          />
          {error && <FormInlineError error={error} />}
        </View>
        <Button
          title="Apply"
          buttonType={ButtonType.Secondary}
          smallHeight
          disabled={isLoading}
          loading={isLoading}
          onPress={apply}
        />
      </View>
      <AppliedPromoCodePills {...promoCodes} />
      <UnappliedPromoCodePills {...promoCodes} />
    </View>
  );
}

export default ApplyPromoCodeSection;

function errorOf({ isMissing, isUnknown }: { isMissing: boolean; isUnknown?: boolean }) {
  if (isMissing) return 'Please enter a promo code';
  return isUnknown ? appCopy.cart.promoCodes.redemptionCodeNotFound : undefined;
}

/**
 * The service reports an unknown code in the cart's warnings. This removes the warning once the customer starts typing
 * again.
 */
function forgetUnknownCode(dispatch: AppDispatch, getState: () => RootState) {
  const state = getState();
  const cart = orderSelectors.cartSelector(state);
  const warnings = orderSelectors.cartWarningsWithoutRedemptionCodeNotFoundErrorSelector(state);
  if (cart && orderSelectors.redemptionCodeNotFoundSelector(state)) {
    dispatch(OrderActions.setCart({ ...cart, warnings }));
  }
}

const styles = StyleSheet.create({
  section: { rowGap: spacing.spaceTwo, paddingHorizontal: 25, paddingVertical: spacing.spaceFour },
  form: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceFour },
  field: { flex: 1 },
});
