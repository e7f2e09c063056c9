type ProductCodes = Partial<Record<string, string>>;

const shared: ProductCodes = {
  VISA: 'VS',
  MASTERCARD: 'MC',
  DISCOVER: 'DV',
  AMEX: 'AX',
  PREPAID: 'GC',
  VAULTED_ACCOUNT: 'VA',
  APPLE_PAY: 'AP',
  PAYPAL: 'PA',
  TOKEN: 'TO',
  NONCE: 'NO',
  VCO: 'VC',
  VENMO: 'VE',
  AMAZON_PAY: 'AZ',
  VIPPS: 'VI',
  FLEET: 'FL',
};

/** The payment service's names for the types of typed cards. */
export const newCardProducts: ProductCodes = { ...shared, DINERS_CLUB: 'DN', ANDROID_PAY: 'GP' };

/** The same for saved methods. The service itself misspells the wallet's name. */
export const savedCardProducts: ProductCodes = {
  ...shared,
  GIFT_CARD: 'GC',
  GIFTCARD: 'GC',
  ANDRIOD_PAY: 'AD',
};
