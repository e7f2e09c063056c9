import { PKPaymentCapability } from './enums';

export type PaymentConfig = {
  countryCode: string;
  currencyCode: string;
  supportedNetworks: string[];
  merchantCapabilities: PKPaymentCapability;
  requiredBillingContactFields: string[];
};

/** The configuration of a shop for wallet payments. */
export type WalletPayConfiguration = { merchantIdentifier: string; paymentConfig?: Partial<PaymentConfig> };

const postalAddress = 'PKContactFieldPostalAddress';

export const defaultPaymentConfig: PaymentConfig = {
  countryCode: 'US',
  currencyCode: 'USD',
  supportedNetworks: ['Visa', 'MasterCard', 'AmEx', 'Discover'],
  merchantCapabilities: PKPaymentCapability.ThreeDS,
  requiredBillingContactFields: [postalAddress],
};

/** The default configuration of an instance, which also asks for the email address. */
export const instancePaymentConfig: PaymentConfig = {
  ...defaultPaymentConfig,
  requiredBillingContactFields: [postalAddress, 'PKContactFieldEmailAddress'],
};
