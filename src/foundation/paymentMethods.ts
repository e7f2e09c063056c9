/** The ways to pay in the order in which the checkout lists them. Their names are shown, compared and used as keys. */
export const PaymentMethods = {
  CreditDebit: 'Credit/Debit',
  ApplePay: 'Apple Pay',
  GiftCard: 'Gift Card',
  PayInStore: 'Pay in Store',
  Cash: 'Cash',
} as const;
export type PaymentMethods = (typeof PaymentMethods)[keyof typeof PaymentMethods];
