import { z } from 'zod';
import { requiredText } from '#/foundation/forms/formRules';
import { variables } from '#/foundation/settings/variables';

const { LEGACY_LENGTH, PIN_LENGTH } = variables.GIFT_CARD;
const cardNumber = 'Please enter card number';
const pin = 'Invalid';

/** Twelve digits in groups of four. */
export const CARD_NUMBER_TEXT_LENGTH = LEGACY_LENGTH + 2;

/** The card number is validated in the format that the field shows. */
export const giftCardSchema = z.object({
  cardNumber: requiredText(cardNumber).length(CARD_NUMBER_TEXT_LENGTH, cardNumber),
  pin: requiredText(pin).length(PIN_LENGTH, pin),
});
export type GiftCardFields = z.infer<typeof giftCardSchema>;
