import type { CartWarningType, PromotionNotAppliedReasonType } from './cartEnums';
import type { DiningOccasion, ItemTypes, Placement, Portion } from './domainEnums';
import type { Money } from './korvuMenu';
import type { PromotionDefinition } from './promotion';

/** Money in cart replies. If the record or its amount is missing, it counts as 0. */
export type CartMoney = Partial<Money>;

export type CartDeliveryAddress = {
  name?: string;
  address1?: string;
  address2?: string;
  address3?: string;
  address4?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  country?: string;
  countryCode?: string;
  phone?: string;
  phoneExtension?: string;
  type?: string;
  deliveryInstructions?: string;
  isDefault?: boolean;
  addressId?: string;
  customerAddressId?: string;
  position?: { latitude?: number | string; longitude?: number | string };
};

export type CartRecipient = {
  email?: string;
  firstName?: string;
  lastName?: string;
  phoneNumber?: string;
};

/** What a new cart is made from. */
export type CartCreationRequest = {
  storeNumber: string;
  occasion: DiningOccasion;
  deliveryAddress?: CartDeliveryAddress;
  /** ISO 8601, for an order scheduled ahead. */
  requestedTime?: string;
};

export type CartWarningReason = {
  __typename: PromotionNotAppliedReasonType;
  message?: string;
};

export type CartWarning = {
  __typename: CartWarningType;
  /** The promo code as entered. */
  code?: string;
  promotionId?: string;
  reasons?: CartWarningReason[] | null;
  loyaltyOffer?: { loyaltyOfferId: string } | null;
  message?: string;
};

export type OrderabilityConflict = {
  message: string;
  lineItemId?: string;
  bundleCode?: string;
  choiceCode?: string;
  productCode?: string;
  variantCode?: string;
  optionValueCode?: string;
  slotCode?: string;
  modifierCode?: string;
  modifierWeightCode?: string;
  feeType?: string;
  reason?: string;
  storeId?: string;
  minimum?: CartMoney;
  maximum?: CartMoney;
};

export type CartMetafield = {
  key: string;
  value: string;
  valueType?: string;
  namespace?: string;
  description?: string;
};

export type AppliedPromotion = {
  /** Empty for a promotion that came from a loyalty reward. */
  code?: string;
  name?: string;
  loyaltyOfferIds?: string[];
};

export type AppliedLoyalty = {
  /** `metricValue` is the points that the reward costs. */
  offers?: { loyaltyRewardId: string; metricValue: number }[];
};

export type ConfiguredModifierReply = {
  modifierCode: string;
  name: string;
  weight: { modifierWeightCode: string; name?: string; price?: CartMoney; value?: number };
};

export type ConfiguredSlotReply = {
  slotCode: string;
  name: string;
  modifiers?: ConfiguredModifierReply[];
};

/** The product of a cart line in a reply. Requests use the shorter `ConfiguredProduct`. */
export type ConfiguredProductReply = {
  productCode: string;
  name: string;
  variantCode: string;
  selectedModifiers?: ConfiguredSlotReply[];
  variant?: {
    selectedOptionValues?: { optionType: { name: string }; optionValue: { name: string } }[];
  };
};

export type ConfiguredChoiceReply = {
  choiceCode: string;
  configuredProduct?: ConfiguredProductReply;
  quantity: number;
  specialInstructions?: string;
};

export type KorvuCartLineItem = {
  lineItemId: string;
  name: string;
  quantity: number;
  price?: CartMoney;
  specialInstructions?: string;
  configuredProduct?: ConfiguredProductReply;
  /** Present on a deal line only. */
  configuredBundle?: { bundleCode: string; configuredChoices?: ConfiguredChoiceReply[] };
};

export type KorvuBelowLineItems = {
  subtotal?: CartMoney;
  /** Before discounts. */
  originalSubtotal?: CartMoney;
  tip?: CartMoney;
  fees?: { amount?: CartMoney; name?: string; originalAmount?: CartMoney; type?: string }[];
  taxes?: { amount?: CartMoney; name?: string }[];
};

export type KorvuCartRecord = {
  cartId: string;
  storeNumber: string;
  occasion: string;
  channel?: string;
  lineItems?: KorvuCartLineItem[];
  belowLineItems?: KorvuBelowLineItems;
  total?: CartMoney;
  recipient?: (CartRecipient & { cartDeliveryAddress?: CartDeliveryAddress | null }) | null;
  orderabilityConflicts?: OrderabilityConflict[] | null;
  /** Can contain null entries, which every reader skips. */
  warnings?: (CartWarning | null)[] | null;
  privateMetafields?: CartMetafield[];
  /** ISO 8601. */
  estimatedPromisedTime?: string;
  /** ISO 8601; present when the order is scheduled ahead. */
  requestedTime?: string;
  appliedPromotions?: AppliedPromotion[];
  appliedLoyalty?: AppliedLoyalty;
};

/** The reply of every cart call on the commerce platform. */
export type KorvuCart = { cart: KorvuCartRecord };

export type CartModifier = {
  /** Slot code (GROUP), modifier code (MODIFIER), choice code (STEP) or product code. */
  id: string;
  name: string;
  type: ItemTypes;
  price: number;
  modifiers: CartModifier[];
  slotCode?: string;
  placement?: Placement;
  portion?: Portion;
  weightCode?: string;
  weightName?: string;
  value?: number;
  quantity?: number;
  isLineup?: boolean;
  specialInstructions?: string;
  variantCode?: string;
  description?: string;
  /** Legacy lines only: one count for the whole item, or left and right half. */
  quantities?: number[];
};

export type CartItem = {
  /** Identifies the line when it is updated, removed or edited. */
  cartItemId: string;
  /** Product code, or the bundle code of a deal. */
  id: string;
  name: string;
  /** On deal lines, the product of each step has it instead. */
  description?: string;
  price: number;
  quantity: number;
  specialInstructions?: string;
  type: ItemTypes;
  variantCode?: string;
  isLineup: boolean;
  modifiers?: CartModifier[];
};

export type CartFee = { amount: number; name: string; originalAmount?: number; type?: string };
export type CartTax = { amount: number; name: string };

export type CartFailedItems =
  { type: 'Conflict'; data: OrderabilityConflict[] } | { type: 'Fail'; data: unknown[] };

/**
 * The app's only cart record, whichever service holds the cart. All amounts are in cents. Fields from `KorvuCartRecord`
 * and the optional ones here are missing in a cart of the legacy service.
 */
export type Cart = Partial<Omit<KorvuCartRecord, 'recipient' | 'total'>> & {
  type: 'KORVU' | 'BVD';
  items: CartItem[];
  subtotal: number;
  total: number;
  fees: CartFee[];
  tax: CartTax[];
  discountedAmount?: number;
  tip?: number;
  deliveryAddress?: CartDeliveryAddress;
  recipient?: CartRecipient;
  /** The occasion of this order. The customer may already have chosen another one for the next order. */
  occasionId?: DiningOccasion;
  failedItems?: CartFailedItems;
  lineupCount?: number;
  /** False exactly when the cart holds a single lineup item: the lineup needs two. */
  lineupReady?: boolean;
  promotionDefinitions?: PromotionDefinition[];
};
