import { z } from 'zod';
import { requiredText } from './formRules';
import { validPhoneCodesRegex } from '../texts/stringUtils';

/** The most characters of a phone number as it is sent. */
export const UNFORMATTED_PHONE_NUMBER_MAX_LENGTH = 15;
/** The length of "(555) 123-4567". */
export const FORMATTED_PHONE_NUMBER_LENGTH = 14;

const NAME_MAX_LENGTH = 30;
const email = 'Please enter a valid email address';
const phoneNumber = 'Please enter a valid phone number (with area code)';

/** A customer's contact details. The phone number is validated as bare digits, not as the field shows it. */
export const CustomerInfoSchema = z.object({
  firstName: requiredText('Please enter your first name').max(
    NAME_MAX_LENGTH,
    `First name cannot exceed ${NAME_MAX_LENGTH} characters`,
  ),
  lastName: requiredText('Please enter your last name').max(
    NAME_MAX_LENGTH,
    `Last name cannot exceed ${NAME_MAX_LENGTH} characters`,
  ),
  email: requiredText(email).check(z.email(email)),
  phoneNumber: requiredText('Please enter a valid phone number')
    .max(UNFORMATTED_PHONE_NUMBER_MAX_LENGTH, phoneNumber)
    .regex(validPhoneCodesRegex, phoneNumber),
});
export type CustomerInfoForm = z.infer<typeof CustomerInfoSchema>;
