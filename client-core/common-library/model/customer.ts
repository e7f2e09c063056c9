import type { DiningOccasion } from './domainEnums';

/** A saved delivery address. Its id is `addressId` on the commerce platform, `customerAddressId` on the legacy service. */
export type CustomerAddress = {
  addressId?: string;
  customerAddressId?: string;
  name?: string;
  address1: string;
  address2?: string;
  city: string;
  state: string;
  postalCode: string;
  country?: string;
  phone?: string;
  phoneExtension?: string;
  type?: string;
  deliveryInstructions?: string;
  isDefault?: boolean;
};

/** Consent to a marketing program. */
export type PromotionSubscription = {
  promotionId?: string;
  emailOptIn?: boolean;
  birthDate?: string;
  postalCode?: string;
  contactMethods?: unknown[];
  tos?: boolean;
  doNotSellFlag?: boolean;
};

/** A customer's profile, without fields that the service doesn't know. */
export type Customer = {
  customerId: string;
  /** A guest has none. */
  email?: string;
  firstName?: string;
  lastName?: string;
  phone?: string;
  phoneExtension?: string;
  crmId?: string;
  customerAddresses?: CustomerAddress[];
  payments?: unknown[];
  programs?: unknown[];
  promotions?: PromotionSubscription[];
  loyaltyToken?: string;
  doNotSellFlag?: boolean;
  korvuMigrated?: string;
};

export type CustomerLookup = { email?: string; phone?: string };

export type CustomerLookupReply = {
  customerExists: boolean;
  /** Whether the customer already gets promotional emails. */
  emailOptIn?: boolean;
};

/** The legacy service's loyalty summary, with these fields and whatever else the service sends. */
export type LoyaltySummary = {
  coupons: unknown[];
  lockedPoints: number;
  pendingPoints: number;
  /** Their keys stay as the service sends them. */
  rewards: { image?: string; [member: string]: unknown }[];
  [member: string]: unknown;
};

/** A saved favorite order, with these fields and whatever else the service sends. */
export type Favorite = { favoriteId: string; name: string; [member: string]: unknown };

export type Favorites = { favorites: Favorite[] };

/** An entry of the order history. */
export type PastOrder = {
  orderId: string;
  /** ISO 8601. */
  orderTime: string;
  /** Cents. */
  total: { amount: number; currencyCode?: string };
  paymentMethods?: { type: string; cardType?: string; lastFour?: string }[];
  lineItems?: { name: string; productCode?: string; quantity?: number }[];
  store?: { address1?: string; city?: string; state?: string; postalCode?: string };
  recipient?: { deliveryAddress?: Partial<CustomerAddress> };
  occasion?: DiningOccasion;
  authorizedLoyaltyMetrics?: { pointsEarned?: number };
};

export type LoyaltyPoints = {
  currentValue: number;
  /** The day on which the points expire, "yyyy-MM-dd". */
  expiringValueDate: string;
};

export type LoyaltyReward = {
  loyaltyRewardId: string;
  /** Can contain HTML. */
  title: string;
  description: string;
  imageUrl: string;
  /** The points that the reward costs; 0 for a free one. */
  metricValue: number;
};
