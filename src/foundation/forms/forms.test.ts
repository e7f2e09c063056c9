/*
 * Runs the customer, address and gift card schemas through one table of cases. Each row names a
 * valid form, a change to it and the message expected first, so a failure points to the changed
 * field. The gift card rows rely on the configured lengths and prefix, and will need new numbers
 * if those change.
 */
import type { ZodType } from 'zod';
import { legacyGiftCardSchema, thirdPartyGiftCardSchema } from '#/for-outsiders/giftCardForm';
import { CustomerInfoSchema } from './customerInfoForm';
import { DeliveryAddressSchema } from './deliveryAddressForm';

/**
 * Must pass unchanged, as the first customer row checks; otherwise an error from another field
 * could hide the one under test.
 */
const customer = { firstName: 'Ann', lastName: 'Lee', email: 'ann@lee.org', phoneNumber: '5552345678' };
const address = {
  address1: '12 Main St',
  address2: '',
  city: 'Plano',
  postalCode: '75024',
  state: 'Texas',
  deliveryInstructions: '',
  name: '',
};
/**
 * Twelve characters starting with 6; the row that adds a thirteenth expects a refusal.
 */
const legacyCard = { accountNumber: '612345678901', pin: '1234' };
/**
 * Differs from the message for an empty number, so the rows show which of the two rules spoke
 * first.
 */
const phone = 'Please enter a valid phone number (with area code)';
const special = 'No special characters (!@#$%^&*)';

// An `undefined` message means that the form is valid. "(555) 234-5678" has 14 characters and so
// is within the limit of 15; it is the pattern that refuses it, since the schema wants bare
// digits. The third-party rows start from an empty form because their change supplies the only
// field.
test.each<[form: string, schema: ZodType, valid: object, change: object, message: string | undefined]>([
  ['customer', CustomerInfoSchema, customer, {}, undefined],
  ['customer', CustomerInfoSchema, customer, { firstName: '' }, 'Please enter your first name'],
  ['customer', CustomerInfoSchema, customer, { firstName: '  ' }, 'Please enter your first name'],
  ['customer', CustomerInfoSchema, customer, { email: ' ann@lee.org ' }, undefined],
  ['customer', CustomerInfoSchema, customer, { lastName: undefined }, 'Please enter your last name'],
  [
    'customer',
    CustomerInfoSchema,
    customer,
    { lastName: 'x'.repeat(31) },
    'Last name cannot exceed 30 characters',
  ],
  ['customer', CustomerInfoSchema, customer, { email: 'ann' }, 'Please enter a valid email address'],
  ['customer', CustomerInfoSchema, customer, { phoneNumber: '' }, 'Please enter a valid phone number'],
  ['customer', CustomerInfoSchema, customer, { phoneNumber: '1552345678' }, phone],
  ['customer', CustomerInfoSchema, customer, { phoneNumber: '15552345678' }, undefined],
  ['customer', CustomerInfoSchema, customer, { phoneNumber: '(555) 234-5678' }, phone],
  ['address', DeliveryAddressSchema, address, {}, undefined],
  ['address', DeliveryAddressSchema, address, { address1: '' }, 'Enter a valid street address'],
  ['address', DeliveryAddressSchema, address, { address1: ' ' }, 'Enter a valid street address'],
  ['address', DeliveryAddressSchema, address, { address2: 'Apt #4' }, special],
  ['address', DeliveryAddressSchema, address, { address2: 'Zestor’s Court' }, undefined],
  ['address', DeliveryAddressSchema, address, { deliveryInstructions: 'a\nb' }, special],
  [
    'address',
    DeliveryAddressSchema,
    address,
    { deliveryInstructions: 'x'.repeat(41) },
    'Delivery instructions cannot exceed 40 characters',
  ],
  ['address', DeliveryAddressSchema, address, { postalCode: '75024 1234' }, undefined],
  ['address', DeliveryAddressSchema, address, { postalCode: '750241' }, 'Enter a valid zip code'],
  ['address', DeliveryAddressSchema, address, { state: '' }, 'Select a state'],
  ['gift card', legacyGiftCardSchema, legacyCard, {}, undefined],
  [
    'gift card',
    legacyGiftCardSchema,
    legacyCard,
    { accountNumber: '6123456789012' },
    'Enter a valid account number',
  ],
  ['gift card', legacyGiftCardSchema, legacyCard, { pin: '123' }, 'Enter a valid 4 digit pin'],
  ['gift card', thirdPartyGiftCardSchema, {}, { accountNumber: '4436131234567890' }, undefined],
  [
    'gift card',
    thirdPartyGiftCardSchema,
    {},
    { accountNumber: '443613123456789' },
    'Enter a valid account number',
  ],
])('%s form %#', (_form, schema, valid, change, message) => {
  // The change is spread last and overrides the valid value. An explicit `undefined` overrides it
  // as well, which is how the row with a missing last name works.
  const result = schema.safeParse({ ...valid, ...change });
  // Later issues are ignored, because a field shows just the first. When parsing succeeds there is
  // no `error`, and the optional chain yields the expected `undefined`.
  expect(result.error?.issues[0]?.message).toBe(message);
});
