import { type Control, useController } from 'react-hook-form';
import type { CustomerInfoForm } from '#/foundation/forms/customerInfoForm';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';
import { FormInlineError } from './FormInlineError';

export type CustomerInfoFieldProps = Omit<CustomTextInputProps, 'value'> & {
  control: Control<CustomerInfoForm>;
  name: keyof CustomerInfoForm;
  /** Converts what the customer types to the form's value. */
  parse?: (text: string) => string;
  errorId: string;
};

/** A field for one of the customer's contact details, with its error message below. */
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
