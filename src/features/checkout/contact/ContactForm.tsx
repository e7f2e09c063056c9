import { zodResolver } from '@hookform/resolvers/zod';
import { type Ref, useImperativeHandle } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { type CustomerInfoForm, CustomerInfoSchema } from '#/foundation/forms/customerInfoForm';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { CustomerInfoField, type CustomerInfoFieldProps } from '#/ui/CustomerInfoField';
import type { CheckoutForm } from '../checkoutForms';
import { phoneDigits } from './phoneDigits';

type Field = Omit<CustomerInfoFieldProps, 'control'>;

const { emailError, firstNameError, lastNameError, phoneNumberError } =
  testIds.checkout.checkoutContactFormError;

const fields: Field[] = [
  {
    name: 'firstName',
    label: 'First Name',
    autoComplete: 'given-name',
    type: 'givenName',
    accessibilityLabel: 'First name',
    accessibilityHint: 'Text field to change your profile first name',
    testID: 'FirstNameInput',
    errorId: firstNameError,
  },
  {
    name: 'lastName',
    label: 'Last Name',
    autoComplete: 'family-name',
    type: 'familyName',
    accessibilityLabel: 'Last name',
    accessibilityHint: 'Text field to change your last name',
    testID: 'LastNameInput',
    errorId: lastNameError,
  },
  {
    name: 'email',
    label: 'Email Address',
    keyboardType: 'email-address',
    autoComplete: 'email',
    type: 'emailAddress',
    autoCapitalize: 'none',
    autoCorrect: false,
    accessibilityLabel: 'Email',
    accessibilityHint: 'Text field to change your email',
    testID: 'CreatAccountEmailInput',
    errorId: emailError,
  },
  {
    name: 'phoneNumber',
    label: 'Phone Number',
    keyboardType: 'phone-pad',
    autoComplete: 'tel',
    type: 'telephoneNumber',
    accessibilityLabel: 'Mobile Phone Number',
    accessibilityHint: 'Text field to change your phone number',
    testID: 'MobilePhoneNumberInput',
    parse: (text) => phoneDigits(text).slice(0, 10),
    errorId: phoneNumberError,
  },
];

type ContactFormProps = {
  ref: Ref<CheckoutForm>;
  /** If they change later, only fields that the customer hasn't changed are filled in. */
  defaultValues: CustomerInfoForm;
};

/** The form with the customer's contact details, which is read and validated by "Place Order". */
export function ContactForm({ ref, defaultValues }: ContactFormProps) {
  const { control, getValues, setFocus, setValue, trigger } = useForm<CustomerInfoForm>({
    values: defaultValues,
    resetOptions: { keepDirtyValues: true },
    mode: 'onTouched',
    resolver: zodResolver(CustomerInfoSchema),
  });
  useImperativeHandle(ref, () => ({
    get values() {
      return getValues();
    },
    validate: ({ shouldFocus }) => {
      // Removes surrounding spaces. The fields are marked as touched, so that each change validates them again and
      // corrected errors disappear.
      for (const { name } of fields) setValue(name, getValues(name).trim(), { shouldTouch: true });
      return trigger(undefined, { shouldFocus });
    },
  }));

  return fields.map((field, index) => {
    const next = fields[index + 1]?.name;
    return (
      <View key={field.name} style={styles.field}>
        <CustomerInfoField
          {...field}
          control={control}
          returnKeyType={next ? 'next' : 'done'}
          // Otherwise Android would close the keyboard and open it again.
          submitBehavior={next ? 'submit' : 'blurAndSubmit'}
          onSubmitEditing={() => next && setFocus(next)}
        />
      </View>
    );
  });
}

const styles = StyleSheet.create({ field: { marginBottom: spacing.spaceFive } });
