/** The words in which payments are spoken of. */
export { PaymentMethods } from '#/foundation/paymentMethods';
export { CreditCardName } from '#/features/payments/creditCardNames';
