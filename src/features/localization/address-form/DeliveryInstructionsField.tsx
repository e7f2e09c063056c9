import { type Control, useController, useFormState } from 'react-hook-form';
import { StyleSheet, View, type ViewProps } from 'react-native';
import {
  deliveryAddressForm,
  type DeliveryAddressForm,
  deliveryAddressRegex,
} from '#/foundation/forms/deliveryAddressForm';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { CustomTextInput } from '#/ui/CustomTextInput';
import { Typography } from '#/ui/Typography';

const { characterLimits, errors, labels: captions } = deliveryAddressForm;
const limit = characterLimits.deliveryInstructions;

type DeliveryInstructionsFieldProps = {
  control: Control<DeliveryAddressForm>;
  validate: () => void;
  onSubmitEditing: () => void;
  onLayout?: ViewProps['onLayout'];
};

/** The field for delivery instructions, with a hint and a character count. */
export function DeliveryInstructionsField({
  control,
  validate,
  onSubmitEditing,
  onLayout,
}: DeliveryInstructionsFieldProps) {
  const { field, fieldState } = useController({ control, name: 'deliveryInstructions' });
  // Always read, because the form only updates a field for the values that it has read.
  const { error } = fieldState;
  const { onBlur, onChange, ref, value: text = '' } = field;
  const { isSubmitted } = useFormState({ control });
  const message = isSubmitted && error?.message;
  const isFit = text === '' || deliveryAddressRegex.noSpecialCharacters.test(text);
  return (
    <View onLayout={onLayout} style={styles.field}>
      <CustomTextInput
        ref={ref}
        label={captions.deliveryInstructions}
        value={text}
        onChangeText={(changed) => {
          onChange(changed);
          validate();
        }}
        onBlur={onBlur}
        onSubmitEditing={onSubmitEditing}
        submitBehavior="submit"
        returnKeyType="next"
        autoComplete="off"
        autoCorrect={false}
        multiline
        hideLine
        maxLength={limit}
        style={styles.box}
        testID={testIds.deliveryAddressFormModal.deliveryInstructionsInput}
        accessibilityLabel={labels.deliveryAddressFormModal.deliveryInstructionsInput}
        accessibilityHint={hints.deliveryAddressFormModal.deliveryInstructionsInput}
      />
      <View style={styles.footer}>
        <Typography.HintText style={[styles.hint, (message || !isFit) && styles.wrong]}>
          {message || errors.noSpecialCharacters}
        </Typography.HintText>
        <Typography.HintText style={styles.grey}>
          <Typography.HintText style={text.length > limit ? styles.wrong : styles.grey}>
            {text.length}
          </Typography.HintText>
          {` / ${limit}`}
        </Typography.HintText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: spacing.spaceFour },
  box: {
    height: 64,
    marginTop: spacing.spaceOne,
    paddingHorizontal: spacing.spaceTwo,
    borderWidth: 1,
    borderColor: colors.neutral.black600,
    borderRadius: 4,
    textAlignVertical: 'top',
  },
  footer: { flexDirection: 'row', gap: spacing.spaceTwo, marginTop: spacing.spaceOne },
  hint: { flex: 1, color: colors.neutral.black700 },
  grey: { color: colors.neutral.black700 },
  wrong: { color: colors.primary.red700 },
});
