/** The display names of card brands. */
export const CreditCardName = {
  Amex: 'American Express',
  Discover: 'Discover',
  Mastercard: 'Mastercard',
  Visa: 'Visa',
} as const;
export type CreditCardName = (typeof CreditCardName)[keyof typeof CreditCardName];

/** Display names by the payment service's card types. Other types have none. */
export const CREDIT_CARD_DISPLAY_NAMES: Readonly<Partial<Record<string, CreditCardName>>> = {
  AMEX: CreditCardName.Amex,
  DISCOVER: CreditCardName.Discover,
  MASTERCARD: CreditCardName.Mastercard,
  VISA: CreditCardName.Visa,
};

/** A card type's display name, or empty text. */
export const transformCardType = (cardType = '') => CREDIT_CARD_DISPLAY_NAMES[cardType] ?? '';
