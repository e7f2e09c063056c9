/** The ways to pay at checkout, as they are shown, compared and used as keys. */
export const PaymentMethods = {
  CreditDebit: 'Credit/Debit',
  GiftCard: 'Gift Card',
  Cash: 'Cash',
  PayInStore: 'Pay in Store',
  ApplePay: 'Apple Pay',
} as const;
export type PaymentMethods = (typeof PaymentMethods)[keyof typeof PaymentMethods];
