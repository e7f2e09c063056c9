/*
 * Holds the texts, limits and validation of the delivery address form. The limits feed both the
 * messages and the schema, so a changed limit reaches the two together. Declaration order matters:
 * the schema is built on load and reads the limits, messages and patterns above it, while the
 * helper functions at the end are hoisted.
 */
import { z } from 'zod';
import { requiredText } from './formRules';

const characterLimits = {
  mainAddress: 50,
  secondaryAddress: 50,
  city: 30,
  deliveryInstructions: 40,
  locationNickname: 20,
};

export const deliveryAddressForm = {
  title: {
    addDeliveryAddress: 'New Delivery Address',
    editDeliveryAddress: 'Edit Delivery Address',
  },
  labels: {
    mainAddress: 'Street Address',
    secondaryAddress: 'Apartment, Suite, Floor (Optional)',
    city: 'City',
    state: 'State',
    zipCode: 'Zip Code',
    deliveryInstructions: 'Delivery Instructions (Optional)',
    locationNickname: 'Location Nickname (Optional)',
  },
  errors: {
    noSpecialCharacters: 'No special characters (!@#$%^&*)',
    mainAddress: {
      required: 'Enter a valid street address',
      max: tooLong('Main address', characterLimits.mainAddress),
    },
    secondaryAddress: { max: tooLong('Secondary address', characterLimits.secondaryAddress) },
    city: { required: 'Enter a valid city', max: tooLong('City', characterLimits.city) },
    state: { required: 'Select a state' },
    zipCode: { required: 'Enter a valid zip code', matches: 'Enter a valid zip code' },
    deliveryInstructions: {
      max: tooLong('Delivery instructions', characterLimits.deliveryInstructions),
    },
    locationNickname: { max: tooLong('Location nickname', characterLimits.locationNickname) },
  },
  characterLimits,
  submitButton: {
    addDeliveryAddress: 'Deliver Here',
    editDeliveryAddress: 'Save Changes',
  },
  deleteButton: 'Delete Address',
};

/**
 * Only the plain space is allowed, so line breaks and tabs inside a text are refused. Curly
 * apostrophes are listed because a name such as "Zestor’s Court" may be typed with one. A zip code
 * is five digits, optionally followed by a hyphen or a space and four more: "75024 1234" passes,
 * "750241" doesn't.
 */
export const deliveryAddressRegex = {
  noSpecialCharacters: /^[A-Za-z0-9 \-.,'/‘’]+$/,
  zipCode: /^\d{5}(?:[-\s]\d{4})?$/,
};

const { errors } = deliveryAddressForm;

/**
 * Within a field the order of rules decides which message comes first: blank, then special
 * characters, then length. The keys are those of the address record and differ from the keys of
 * the labels, for instance `postalCode` for `zipCode` and `name` for `locationNickname`.
 */
export const DeliveryAddressSchema = z.object({
  address1: requiredText(errors.mainAddress.required)
    .regex(deliveryAddressRegex.noSpecialCharacters, errors.noSpecialCharacters)
    .max(characterLimits.mainAddress, errors.mainAddress.max),
  address2: optionalText(characterLimits.secondaryAddress, errors.secondaryAddress.max),
  city: requiredText(errors.city.required)
    .regex(deliveryAddressRegex.noSpecialCharacters, errors.noSpecialCharacters)
    .max(characterLimits.city, errors.city.max),
  postalCode: requiredText(errors.zipCode.required).regex(
    deliveryAddressRegex.zipCode,
    errors.zipCode.matches,
  ),
  deliveryInstructions: optionalText(characterLimits.deliveryInstructions, errors.deliveryInstructions.max),
  name: optionalText(characterLimits.locationNickname, errors.locationNickname.max),
  state: requiredText(errors.state.required),
});
/**
 * The type of the parsed result, in which the texts are already trimmed.
 */
export type DeliveryAddressForm = z.infer<typeof DeliveryAddressSchema>;

/**
 * Accepts a missing value, an empty text, or a text that keeps to the same characters as the
 * required fields.
 */
function optionalText(limit: number, tooLongMessage: string) {
  // Trimming goes first, so a text of spaces counts as empty and outer spaces don't use up the
  // limit. The empty text needs its own exception because the pattern asks for at least one
  // character.
  return z
    .string()
    .trim()
    .refine((text) => text === '' || deliveryAddressRegex.noSpecialCharacters.test(text), {
      message: errors.noSpecialCharacters,
    })
    .max(limit, tooLongMessage)
    .optional();
}

function tooLong(field: string, limit: number) {
  return `${field} cannot exceed ${limit} characters`;
}
