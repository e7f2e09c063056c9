import { PKPaymentCapability } from './enums';

export type PaymentConfig = {
  countryCode: string;
  currencyCode: string;
  supportedNetworks: string[];
  merchantCapabilities: PKPaymentCapability;
  requiredBillingContactFields: string[];
};

/** How a shop takes wallet payments. */
export type WalletPayConfiguration = { merchantIdentifier: string; paymentConfig?: Partial<PaymentConfig> };

const postalAddress = 'PKContactFieldPostalAddress';

export const defaultPaymentConfig: PaymentConfig = {
  countryCode: 'US',
  currencyCode: 'USD',
  supportedNetworks: ['Visa', 'MasterCard', 'AmEx', 'Discover'],
  merchantCapabilities: PKPaymentCapability.ThreeDS,
  requiredBillingContactFields: [postalAddress],
};

/** What an instance starts from: it asks for the e-mail address too. */
export const instancePaymentConfig: PaymentConfig = {
  ...defaultPaymentConfig,
  requiredBillingContactFields: [postalAddress, 'PKContactFieldEmailAddress'],
};
