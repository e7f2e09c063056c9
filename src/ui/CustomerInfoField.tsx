import { type Control, useController } from 'react-hook-form';
import type { CustomerInfoForm } from '#/foundation/forms/customerInfoForm';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';
import { FormInlineError } from './FormInlineError';

export type CustomerInfoFieldProps = Omit<CustomTextInputProps, 'value'> & {
  control: Control<CustomerInfoForm>;
  name: keyof CustomerInfoForm;
  /** Makes the form's value from what the customer types. */
  parse?: (text: string) => string;
  errorId: string;
};

/** A field of the form with a customer's contact details, and below it what is wrong with it. */
export function CustomerInfoField({ control, name, parse, errorId, ...input }: CustomerInfoFieldProps) {
  const { field, fieldState } = useController({ control, name });
  const { onBlur, onChange, ref, value } = field;
  return (
    <>
      <CustomTextInput
        {...input}
        ref={ref}
        value={name === 'phoneNumber' ? stringUtils.formatPhoneNumber(value) : value}
        onChangeText={(text) => onChange(parse ? parse(text) : text)}
        onBlur={onBlur}
      />
      {fieldState.error?.message && <FormInlineError error={fieldState.error.message} testID={errorId} />}
    </>
  );
}
