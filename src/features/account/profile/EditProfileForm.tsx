import { zodResolver } from '@hookform/resolvers/zod';
import type { Customer } from 'client-core';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { justNumbers } from '#/foundation/forms/cardNumbers';
import {
  type CustomerInfoForm,
  CustomerInfoSchema,
  FORMATTED_PHONE_NUMBER_LENGTH,
} from '#/foundation/forms/customerInfoForm';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { DisabledBtnColors } from '#/ui/buttonColors';
import { CustomButton } from '#/ui/CustomButton';
import { CustomerInfoField, type CustomerInfoFieldProps } from '#/ui/CustomerInfoField';
import { EditProfileSkeletonLoader } from '#/ui/skeletons/EditProfileSkeletonLoader';

const ids = testIds.editProfileScreen;
const names = labels.editProfileScreen;
const help = hints.editProfileScreen;

const fields: Omit<CustomerInfoFieldProps, 'control'>[] = [
  {
    name: 'firstName',
    label: 'First Name',
    testID: ids.firstNameInput,
    errorId: ids.firstNameInputError,
    accessibilityLabel: names.firstNameInput,
    accessibilityHint: help.firstNameInput,
  },
  {
    name: 'lastName',
    label: 'Last Name',
    testID: ids.lastNameInput,
    errorId: ids.lastNameInputError,
    accessibilityLabel: names.lastNameInput,
    accessibilityHint: help.lastNameInput,
  },
  {
    name: 'email',
    label: 'Email',
    readOnly: true,
    testID: ids.emailInput,
    errorId: ids.emailInputError,
    accessibilityLabel: names.emailInput,
    accessibilityHint: help.emailInput,
  },
  {
    name: 'phoneNumber',
    label: 'Phone Number',
    readOnly: true,
    keyboardType: 'number-pad',
    maxLength: FORMATTED_PHONE_NUMBER_LENGTH,
    testID: ids.phoneInput,
    errorId: ids.phoneInputError,
    accessibilityLabel: names.phoneInput,
    accessibilityHint: help.phoneInput,
  },
];

type EditProfileFormProps = {
  data?: Customer;
  onSubmit: (values: CustomerInfoForm & Pick<Customer, 'phone'>) => void;
  /** Whether the profile is being saved. */
  isLoading: boolean;
  isFetching: boolean;
};

/** The form for the customer's name and phone number. It starts afresh with every record fetched. */
export function EditProfileForm({ data, isFetching, ...form }: EditProfileFormProps) {
  return data && !isFetching ? <LoadedForm {...form} data={data} /> : <EditProfileSkeletonLoader />;
}

type LoadedFormProps = Omit<EditProfileFormProps, 'isFetching'> & { data: Customer };

function LoadedForm({ data, onSubmit, isLoading }: LoadedFormProps) {
  const { control, formState, handleSubmit } = useForm<CustomerInfoForm>({
    defaultValues: formOf(data),
    mode: 'all',
    resolver: zodResolver(CustomerInfoSchema),
  });
  const values = useWatch({ control });
  const submit = handleSubmit((changed) => onSubmit({ ...changed, phone: justNumbers(changed.phoneNumber) }));

  return (
    <View style={styles.form}>
      {fields.map((field) => (
        <CustomerInfoField
          key={field.name}
          {...field}
          control={control}
          autoCorrect={false}
          color={values[field.name] ? colors.neutral.black700 : colors.neutral.black900}
        />
      ))}
      <CustomButton
        buttonText="Save Changes"
        accessibilityLabel={names.submitButton}
        accessibilityHint={help.submitButton}
        testID={ids.submitButton}
        width="90%"
        height={50}
        disabled={isLoading || !formState.isDirty}
        loading={isLoading}
        onPress={() => void submit()}
        style={styles.save}
        {...(!formState.isDirty && unchangedLook)}
      />
    </View>
  );
}

const { backgroundColor, labelColor } = DisabledBtnColors;
const unchangedLook = {
  color: backgroundColor,
  pressedColor: backgroundColor,
  textColor: labelColor,
  pressedTextColor: labelColor,
};

const formOf = ({ firstName = '', lastName = '', email = '', phone = '' }: Customer): CustomerInfoForm => ({
  firstName,
  lastName,
  email,
  phoneNumber: phone.replace(/^[+]1/, ''),
});

const styles = StyleSheet.create({
  form: { rowGap: spacing.spaceFour, paddingTop: spacing.spaceFive, paddingHorizontal: spacing.spaceFive },
  save: { marginTop: 40 },
});
