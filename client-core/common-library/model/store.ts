import type { DiningOccasion } from './domainEnums';

/** Opening hours of one occasion. */
export type StoreHours = {
  /** Monday 1 to Sunday 7. */
  days: number[];
  /** Local opening time, "HH:mm:ss". */
  intervalStartTime: string;
  /** Open span, "HH:mm:ss". */
  duration: string;
  occasionId: DiningOccasion;
  name?: string;
  /** ISO 8601; the year 0001 means unbounded. */
  startDate?: string;
  endDate?: string;
  weight?: number;
};

export type StoreOccasion = {
  occasionId: DiningOccasion;
  name: string;
  /** Cents. */
  minOrder?: number;
  maxOrder?: number;
  /** Minutes. */
  serviceTime?: number;
  allowTip?: boolean;
  applyDiscountToNet?: boolean;
  displayOrder?: number;
};

export type StorePaymentType = {
  /** "cash", "creditcard", "giftcard" or "applepay". */
  type: string;
  name?: string;
  occasions: DiningOccasion[];
  /** Cents. */
  maxOrder?: number;
  metadata?: { acceptedCcTypes?: string[] } | null;
};

export type StoreTax = {
  applicationStage: number;
  name: string;
  taxId: string;
  taxRate: number;
};

/** The store's flags as the service sends them. Only the ones that the app reads are named. */
export type StoreMetadata = {
  applePayEnabled?: boolean;
  tipPercentValues?: string[];
  noCurbside?: boolean;
  posType?: string;
  [flag: string]: unknown;
};

/** A restaurant. All its times are in `timezone`. */
export type Store = {
  /** Always equal to `storeNumber`. */
  storeId: string;
  /** Identifies the store in menu requests and carts. */
  storeNumber: string;
  /**
   * A signed token for the searched occasion and address. Only search results have it, as well as position and
   * distance.
   */
  token?: string;
  address1: string;
  address2?: string;
  address3?: string;
  address4?: string;
  city: string;
  state: string;
  postalCode: string;
  country?: string;
  latitude?: string;
  longitude?: string;
  distance?: { unit: string; value: string };
  landmark?: string;
  phoneNumber?: string;
  timezone: string;
  startOfDay?: string;
  status?: string;
  onlineStatus?: string;
  allowsFutureOrders?: boolean;
  futureOrderDays?: number;
  showUnavailableStock?: boolean;
  /** Orders are tracked by the Ferrow order-tracking provider. */
  ferrow?: boolean;
  hours?: StoreHours[];
  availability?: StoreHours[];
  occasions?: StoreOccasion[];
  /** Null in search results. */
  paymentTypes?: StorePaymentType[] | null;
  taxes?: StoreTax[] | null;
  metadata?: StoreMetadata;
};

export type StoreSearchPayload = {
  occasionId?: DiningOccasion;
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  country?: string;
  /** Decimal degrees; empty when there is no position. */
  latitude?: string;
  longitude?: string;
  geocodeValidate?: boolean;
  limit?: number;
  /** Doesn't change the customer's search address. */
  skipSetSearchAddress?: boolean;
};

/** A search with the legacy service, for changing the occasion or repeating a past order. */
export type OccasionChange = {
  occasionId: DiningOccasion;
  address1?: string;
  city?: string;
  state?: string;
  postalCode?: string;
};
