import { type Control, useController, useFormState } from 'react-hook-form';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { deliveryAddressForm, type DeliveryAddressForm } from '#/foundation/forms/deliveryAddressForm';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { CustomTextInput, type CustomTextInputProps } from '#/ui/CustomTextInput';
import { FormInlineError } from '#/ui/FormInlineError';

type AddressFormFieldProps = Omit<CustomTextInputProps, 'value' | 'label'> & {
  name: Exclude<keyof DeliveryAddressForm, 'state' | 'deliveryInstructions'>;
  control: Control<DeliveryAddressForm>;
  validate: () => void;
  /** When to show the field's error: always, after the customer has left the field, or after submitting. */
  tells: 'always' | 'left' | 'submitted';
  onLayout?: ViewProps['onLayout'];
};

const ids = testIds.deliveryAddressFormModal;

/** A field of the address form, with its error message. */
export function AddressFormField({
  name,
  control,
  validate,
  tells,
  onLayout,
  containerStyle,
  ...input
}: AddressFormFieldProps) {
  const { field, fieldState } = useController({ control, name });
  const { onBlur, onChange, ref, value } = field;
  // Always read, because the form only updates a field for the values that it has read.
  const { error, isTouched } = fieldState;
  const { isSubmitted } = useFormState({ control });
  const isTold = tells === 'always' || isSubmitted || (tells === 'left' && isTouched);
  const message = isTold && error?.message;
  const key = keys[name];
  return (
    <View onLayout={onLayout} style={[styles.field, containerStyle]}>
      <CustomTextInput
        autoCorrect={false}
        {...input}
        ref={ref}
        label={deliveryAddressForm.labels[captions[name]]}
        value={value}
        onChangeText={(text) => {
          onChange(text);
          validate();
        }}
        onBlur={() => {
          onBlur();
          if (tells !== 'submitted') validate();
        }}
        testID={ids[key]}
        accessibilityLabel={labels.deliveryAddressFormModal[key]}
        accessibilityHint={hints.deliveryAddressFormModal[key]}
      />
      {message ? <FormInlineError error={message} /> : <View style={styles.room} />}
    </View>
  );
}

const keys = {
  address1: 'mainAddressInput',
  address2: 'secondaryAddressInput',
  city: 'cityInput',
  postalCode: 'zipCodeInput',
  name: 'locationNicknameInput',
} as const;

const captions = {
  address1: 'mainAddress',
  address2: 'secondaryAddress',
  city: 'city',
  postalCode: 'zipCode',
  name: 'locationNickname',
} as const;

const styles = StyleSheet.create({
  field: { paddingBottom: 6 },
  room: { height: 25 },
});
