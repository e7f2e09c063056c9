import { StyleSheet, View } from 'react-native';
import { formatCreditCardNumber, justNumbers } from '#/foundation/forms/cardNumbers';
import { variables } from '#/foundation/settings/variables';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { CustomTextInput, type CustomTextInputProps } from '#/ui/CustomTextInput';
import { FormInlineError } from '#/ui/FormInlineError';
import { CARD_NUMBER_TEXT_LENGTH, type GiftCardFields } from './giftCardSchema';
import type { GiftCardFormWarning } from './GiftCardWarning';

type GiftCardFormInputRowProps = {
  values: GiftCardFields;
  errors: Partial<GiftCardFields>;
  submitCount: number;
  handleChange: (field: keyof GiftCardFields, text: string) => void;
  /** Without it, no warnings are shown. */
  setGiftCardFormWarning?: (warning: GiftCardFormWarning | null) => void;
  giftCardFormWarning?: GiftCardFormWarning | null;
};

const { inputs } = appCopy.cart.giftCardMethod;
const { incorrectCardType, useCreditDebitForm } = appCopy.checkout.giftCardPayment;

/** The fields for the number and PIN of a gift card. */
export function GiftCardFormInputRow({
  values,
  errors,
  submitCount,
  handleChange,
  setGiftCardFormWarning,
  giftCardFormWarning,
}: GiftCardFormInputRowProps) {
  const errorOf = (field: keyof GiftCardFields) => (submitCount > 0 ? errors[field] : undefined);

  const changeCardNumber = (text: string) => {
    handleChange('cardNumber', formatCreditCardNumber(text));
    if (justNumbers(text).includes(variables.GIFT_CARD.THIRD_PARTY_PREFIX)) {
      setGiftCardFormWarning?.({ title: incorrectCardType, body: useCreditDebitForm });
    } else if (giftCardFormWarning?.title === incorrectCardType) {
      setGiftCardFormWarning?.(null);
    }
  };

  return (
    <View style={styles.row}>
      <View style={styles.cardNumber}>
        <NumberField
          label={inputs.cardNumber}
          value={values.cardNumber}
          onChangeText={changeCardNumber}
          maxLength={CARD_NUMBER_TEXT_LENGTH}
          error={errorOf('cardNumber')}
          testID={testIds.checkout.giftCard.inputCardNumber}
        />
      </View>
      <View style={styles.pin}>
        <NumberField
          label={inputs.pin}
          value={values.pin}
          onChangeText={(text) => handleChange('pin', text)}
          maxLength={variables.GIFT_CARD.PIN_LENGTH}
          error={errorOf('pin')}
          testID={testIds.checkout.giftCard.inputPin}
        />
      </View>
    </View>
  );
}

function NumberField({ error, ...field }: CustomTextInputProps & { error?: string }) {
  return (
    <>
      <CustomTextInput
        {...field}
        accessibilityLabel={field.label}
        keyboardType="number-pad"
        autoComplete="off"
      />
      {error && <FormInlineError error={error} />}
    </>
  );
}

const styles = StyleSheet.create({
  // On very narrow phones, the PIN is placed below.
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16 },
  cardNumber: { width: '60%' },
  pin: { width: '35%', minWidth: 95 },
});
