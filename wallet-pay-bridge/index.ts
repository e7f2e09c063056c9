export * from './enums';
export { ApplePayButton } from './nativeParts';
export { BrevaroApplePayWrapper, useBrevaroApplePay } from './useApplePay';
export type { AuthorisedPayment, PaymentOutcome, PaymentRequest, PaymentSummaryItem } from './walletPayments';
