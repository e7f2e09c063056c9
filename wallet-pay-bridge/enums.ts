/**
 * Gives the fixed values that payment state and wallet requests are written in. The `as const`
 * objects share a name with a union type of their values, so a plain literal such as 'PENDING'
 * type-checks too. The enums are numeric, and there the position of a member decides its value.
 */
export const PaymentStatus = {
  IDLE: 'IDLE',
  PENDING: 'PENDING',
  NEEDS_CONFIRMATION: 'NEEDS_CONFIRMATION',
  FINALIZED: 'FINALIZED',
  FAILED: 'FAILED',
} as const;
export type PaymentStatus = (typeof PaymentStatus)[keyof typeof PaymentStatus];

/*
 * Values for wallet payment requests, as in the PassKit and Contacts frameworks of iOS. Numbers also map back to names,
 * as in `PKShippingType[2]`.
 */

export const PKPaymentCapability = {
  ThreeDS: 'PKMerchantCapability3DS',
  Credit: 'PKMerchantCapabilityCredit',
  Debit: 'PKMerchantCapabilityDebit',
} as const;
export type PKPaymentCapability = (typeof PKPaymentCapability)[keyof typeof PKPaymentCapability];

export const PKPaymentSummaryItemType = {
  Final: 'PKPaymentSummaryItemTypeFinal',
  Pending: 'PKPaymentSummaryItemTypePending',
} as const;
export type PKPaymentSummaryItemType =
  (typeof PKPaymentSummaryItemType)[keyof typeof PKPaymentSummaryItemType];

/**
 * Without initializers the numbers count up from 0, so PKShippingTypeStorePickup is 2; inserting
 * or reordering members would shift the values away from the framework's.
 */
export enum PKShippingType {
  PKShippingTypeShipping,
  PKShippingTypeDelivery,
  PKShippingTypeStorePickup,
  PKShippingTypeServicePickup,
}

export enum PKSecureElementPassActivationState {
  Activated,
  RequiresActivation,
  Activating,
  Suspended,
  Deactivated,
}

export enum PKPaymentMethodType {
  Unknown,
  Debit,
  Credit,
  Prepaid,
  Store,
  EMoney,
}

export enum CNContactType {
  Person,
  Organization,
}

/**
 * None is 0 and therefore falsy, so a truthiness check can't tell it from an unset value.
 */
export enum CNContactSortOrder {
  None,
  UserDefault,
  GivenName,
  FamilyName,
}
