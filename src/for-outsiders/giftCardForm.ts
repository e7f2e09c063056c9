/*
 * Validates the two kinds of gift card. The patterns are built from the configured lengths and
 * prefix when the module loads, and the schemas pair them with the messages that a field shows.
 * Legacy cards need a pin, third-party cards only an account number.
 */
import { z } from 'zod';
import { requiredText } from '#/foundation/forms/formRules';
import { variables } from '#/foundation/settings/variables';

const { THIRD_PARTY_LENGTH, THIRD_PARTY_PREFIX, LEGACY_LENGTH, PIN_LENGTH } = variables.GIFT_CARD;

/**
 * The leading 6 or 7 counts towards the length, hence the minus one: with a length of 12, eleven
 * more characters must follow. Those may be other than digits, while the pin takes digits only.
 */
export const legacyGiftCardRegex = {
  accountNumber: new RegExp(`^[67].{${LEGACY_LENGTH - 1}}$`),
  pin: new RegExp(`^\\d{${PIN_LENGTH}}$`),
};

export const thirdPartyGiftCardRegex = {
  accountNumber: new RegExp(`^${THIRD_PARTY_PREFIX}.{${THIRD_PARTY_LENGTH - THIRD_PARTY_PREFIX.length}}$`),
};

/** Cards of this kind are paid with like a credit card. */
export const isThirdPartyGiftCardRegex = new RegExp(`^${THIRD_PARTY_PREFIX}`);

export const giftCardForm = {
  errors: {
    accountNumber: 'Enter a valid account number',
    pin: 'Enter a valid 4 digit pin',
  },
};

const { errors } = giftCardForm;

export const legacyGiftCardSchema = z.object({
  accountNumber: requiredText(errors.accountNumber).regex(
    legacyGiftCardRegex.accountNumber,
    errors.accountNumber,
  ),
  pin: requiredText(errors.pin).regex(legacyGiftCardRegex.pin, errors.pin),
});

/**
 * The pattern comes before `length`, so a number that is too short reports our message first and
 * not zod's own.
 */
export const thirdPartyGiftCardSchema = z.object({
  accountNumber: requiredText(errors.accountNumber)
    .regex(thirdPartyGiftCardRegex.accountNumber, errors.accountNumber)
    .length(THIRD_PARTY_LENGTH),
});
