/**
 * Pairs each closed set of strings with a type of the same name, so that one import serves both as
 * a run-time object to compare against and as a union for annotations. Each union is derived from
 * the values of its object, so a member added to the object joins the type without a second edit.
 * That works because of `as const`: without it the values would widen to `string` and the union
 * would accept any text. The types are erased at run time, so a reply with a value not listed here
 * still gets through, and a reader needs a fallback branch.
 */
export const CartWarningType = {
  CartPaymentsNotProvided: 'CartPaymentsNotProvided',
  LoyaltyOfferNotApplied: 'LoyaltyOfferNotApplied',
  PickupDeadlineApproaching: 'PickupDeadlineApproaching',
  PromotionNotApplied: 'PromotionNotApplied',
  TaxNotApplied: 'TaxNotApplied',
} as const;
/**
 * Tells the entries of a cart's `warnings` apart through `__typename`. `CartWarning` is one type
 * with optional fields, not a union for each kind, so checking the kind doesn't make `code` or
 * `reasons` defined.
 */
export type CartWarningType = (typeof CartWarningType)[keyof typeof CartWarningType];

/**
 * The names mostly follow `PromotionRequirementType` with "NotMet" added, but not by a rule that
 * code can rely on: the per-day limit ends in "Exceeded", and `ManagerApprovalRequirement` has no
 * reason here. Match whole values, not suffixes.
 */
export const PromotionNotAppliedReasonType = {
  DiningOccasionRequirementNotMet: 'DiningOccasionRequirementNotMet',
  ItemExclusionRequirementNotMet: 'ItemExclusionRequirementNotMet',
  ItemPresenceRequirementNotMet: 'ItemPresenceRequirementNotMet',
  ItemQuantityRequirementNotMet: 'ItemQuantityRequirementNotMet',
  MaxTotalUsesPerCustomerPerDayRequirementExceeded: 'MaxTotalUsesPerCustomerPerDayRequirementExceeded',
  MaxTotalUsesPerCustomerRequirementNotMet: 'MaxTotalUsesPerCustomerRequirementNotMet',
  MaxTotalUsesPerRedemptionCodeRequirementNotMet: 'MaxTotalUsesPerRedemptionCodeRequirementNotMet',
  MaxTotalUsesRequirementNotMet: 'MaxTotalUsesRequirementNotMet',
  PromotionEffectTargetNotInCart: 'PromotionEffectTargetNotInCart',
  PromotionForLoyaltyOfferNotFound: 'PromotionForLoyaltyOfferNotFound',
  PromotionIsInvalid: 'PromotionIsInvalid',
  PromotionNotCombinable: 'PromotionNotCombinable',
  RedemptionCodeNotFound: 'RedemptionCodeNotFound',
  SalesChannelRequirementNotMet: 'SalesChannelRequirementNotMet',
  SubtotalNotDiscountable: 'SubtotalNotDiscountable',
  SubtotalRequirementNotMet: 'SubtotalRequirementNotMet',
  TimeFrameRequirementNotMet: 'TimeFrameRequirementNotMet',
  UnrecognizedPromotionReason: 'UnrecognizedPromotionReason',
  UserStatusRequirementNotMet: 'UserStatusRequirementNotMet',
} as const;
/**
 * Types `__typename` of the entries in `CartWarning.reasons`. That list can be null or absent even
 * on a promotion warning, so check it before looking for a reason.
 */
export type PromotionNotAppliedReasonType =
  (typeof PromotionNotAppliedReasonType)[keyof typeof PromotionNotAppliedReasonType];

/**
 * These don't fit `CartWarningReason`, which takes promotion reasons only. `PROMOTION_NOT_APPLIED`
 * is also a different string from `CartWarningType.PromotionNotApplied`, so comparing one with the
 * other is never true.
 */
export const LoyaltyNotAppliedReason = {
  OFFER_NOT_ACTIVE: 'OFFER_NOT_ACTIVE',
  OFFER_NOT_REDEEMABLE: 'OFFER_NOT_REDEEMABLE',
  PROMOTION_NOT_APPLIED: 'PROMOTION_NOT_APPLIED',
} as const;
export type LoyaltyNotAppliedReason = (typeof LoyaltyNotAppliedReason)[keyof typeof LoyaltyNotAppliedReason];

/**
 * With one member, the derived type is a single literal, and a second member would widen it
 * without other changes.
 */
export const TaxNotAppliedReason = {
  TAX_RULE_LOGIC_EVALUATION_ERROR: 'TAX_RULE_LOGIC_EVALUATION_ERROR',
} as const;
export type TaxNotAppliedReason = (typeof TaxNotAppliedReason)[keyof typeof TaxNotAppliedReason];

export const PickupDeadlineType = {
  BundleAvailabilityDeadline: 'BundleAvailabilityDeadline',
  ModifierAvailabilityDeadline: 'ModifierAvailabilityDeadline',
  ProductAvailabilityDeadline: 'ProductAvailabilityDeadline',
  StoreClosedDeadline: 'StoreClosedDeadline',
  VariantAvailabilityDeadline: 'VariantAvailabilityDeadline',
} as const;
export type PickupDeadlineType = (typeof PickupDeadlineType)[keyof typeof PickupDeadlineType];

/**
 * The `type` of a fee in `KorvuBelowLineItems` and `CartFee` is a plain optional string, so the
 * compiler doesn't hold fees to these three values.
 */
export const FeeType = {
  DELIVERY_FEE: 'DELIVERY_FEE',
  SERVICE_FEE: 'SERVICE_FEE',
  REGULATORY_FEE: 'REGULATORY_FEE',
} as const;
export type FeeType = (typeof FeeType)[keyof typeof FeeType];

/**
 * The mock provider is a value of its own: a check for `DOORDASH` alone doesn't match
 * `MOCK_DOORDASH`.
 */
export const DeliveryProvider = {
  INTERNAL: 'INTERNAL',
  DOORDASH: 'DOORDASH',
  MOCK_DOORDASH: 'MOCK_DOORDASH',
} as const;
export type DeliveryProvider = (typeof DeliveryProvider)[keyof typeof DeliveryProvider];

export const LoyaltyMetricType = {
  POINTS: 'POINTS',
} as const;
export type LoyaltyMetricType = (typeof LoyaltyMetricType)[keyof typeof LoyaltyMetricType];

/**
 * The only set here whose values differ from their keys. Pass `LoyaltyOfferOperation.APPLY`, which
 * is "apply"; the key text "APPLY" isn't a member of the type.
 */
export const LoyaltyOfferOperation = {
  APPLY: 'apply',
  REMOVE: 'remove',
} as const;
export type LoyaltyOfferOperation = (typeof LoyaltyOfferOperation)[keyof typeof LoyaltyOfferOperation];

export const OrderPaymentMethod = {
  CARD: 'CARD',
  CASH: 'CASH',
  UNKNOWN: 'UNKNOWN',
} as const;
export type OrderPaymentMethod = (typeof OrderPaymentMethod)[keyof typeof OrderPaymentMethod];

/**
 * `DOORDASH` is the same literal as in `DeliveryProvider`. These unions are compared by their
 * strings, so the compiler doesn't notice when that member of one set is used for the other.
 */
export const SalesChannel = {
  ANDROID: 'ANDROID',
  DOORDASH: 'DOORDASH',
  GRUBHUB: 'GRUBHUB',
  IOS: 'IOS',
  KIOSK: 'KIOSK',
  POS: 'POS',
  UBEREATS: 'UBEREATS',
  WEB: 'WEB',
} as const;
export type SalesChannel = (typeof SalesChannel)[keyof typeof SalesChannel];

export const PromotionEffectType = {
  BelowLineItemPromotionEffect: 'BelowLineItemPromotionEffect',
  ItemLevelPromotionEffect: 'ItemLevelPromotionEffect',
  OrderLevelPromotionEffect: 'OrderLevelPromotionEffect',
} as const;
export type PromotionEffectType = (typeof PromotionEffectType)[keyof typeof PromotionEffectType];

export const PromotionRequirementType = {
  ItemPresenceRequirement: 'ItemPresenceRequirement',
  ItemExclusionRequirement: 'ItemExclusionRequirement',
  SubtotalRequirement: 'SubtotalRequirement',
  ItemQuantityRequirement: 'ItemQuantityRequirement',
  DiningOccasionRequirement: 'DiningOccasionRequirement',
  TimeFrameRequirement: 'TimeFrameRequirement',
  MaxTotalUsesRequirement: 'MaxTotalUsesRequirement',
  UserStatusRequirement: 'UserStatusRequirement',
  MaxTotalUsesPerRedemptionCodeRequirement: 'MaxTotalUsesPerRedemptionCodeRequirement',
  MaxTotalUsesPerCustomerRequirement: 'MaxTotalUsesPerCustomerRequirement',
  MaxTotalUsesPerCustomerPerDayRequirement: 'MaxTotalUsesPerCustomerPerDayRequirement',
  ManagerApprovalRequirement: 'ManagerApprovalRequirement',
  SalesChannelRequirement: 'SalesChannelRequirement',
} as const;
export type PromotionRequirementType =
  (typeof PromotionRequirementType)[keyof typeof PromotionRequirementType];

/**
 * The values lack the "Cart" prefix of `CartPromotedItemType`. The two sets have no string in
 * common, so a value of one must be mapped before it is compared with the other.
 */
export const PromotedItemType = {
  PromotedItemBundle: 'PromotedItemBundle',
  PromotedItemProduct: 'PromotedItemProduct',
  PromotedItemProductVariant: 'PromotedItemProductVariant',
  PromotedItemTag: 'PromotedItemTag',
} as const;
export type PromotedItemType = (typeof PromotedItemType)[keyof typeof PromotedItemType];

export const CartPromotedItemType = {
  CartPromotedItemProduct: 'CartPromotedItemProduct',
  CartPromotedItemProductVariant: 'CartPromotedItemProductVariant',
  CartPromotedItemBundle: 'CartPromotedItemBundle',
  CartPromotedItemTag: 'CartPromotedItemTag',
} as const;
export type CartPromotedItemType = (typeof CartPromotedItemType)[keyof typeof CartPromotedItemType];

export const Combinability = {
  GLOBALLY_COMBINABLE: 'GLOBALLY_COMBINABLE',
  NOT_COMBINABLE: 'NOT_COMBINABLE',
} as const;
export type Combinability = (typeof Combinability)[keyof typeof Combinability];

export const DiscountDistribution = {
  AGGREGATE: 'AGGREGATE',
  DISTRIBUTE: 'DISTRIBUTE',
} as const;
export type DiscountDistribution = (typeof DiscountDistribution)[keyof typeof DiscountDistribution];

/**
 * The combined case is a third value, not a pair of flags. A test for `EQUAL_PRICED_ITEMS` alone
 * misses `EQUAL_OR_LESSER_PRICED_ITEMS`, so code that asks whether equal prices qualify must check
 * both.
 */
export const EqualOrLesserPriceConfig = {
  EQUAL_PRICED_ITEMS: 'EQUAL_PRICED_ITEMS',
  LESSER_PRICED_ITEMS: 'LESSER_PRICED_ITEMS',
  EQUAL_OR_LESSER_PRICED_ITEMS: 'EQUAL_OR_LESSER_PRICED_ITEMS',
} as const;
export type EqualOrLesserPriceConfig =
  (typeof EqualOrLesserPriceConfig)[keyof typeof EqualOrLesserPriceConfig];

export const ManagerApprovalType = {
  PIN: 'PIN',
  SIGNATURE: 'SIGNATURE',
} as const;
export type ManagerApprovalType = (typeof ManagerApprovalType)[keyof typeof ManagerApprovalType];

/**
 * Kept apart from `PromotedProductLineItemPriceTarget`: the two share no value, so a target for a
 * bundle line can't be assigned to one for a product line.
 */
export const PromotedBundleLineItemPriceTarget = {
  PRICE: 'PRICE',
  BUNDLE_PRICE: 'BUNDLE_PRICE',
  BUNDLE_PRICE_WITH_CHOICE_BASE_PRICE: 'BUNDLE_PRICE_WITH_CHOICE_BASE_PRICE',
} as const;
export type PromotedBundleLineItemPriceTarget =
  (typeof PromotedBundleLineItemPriceTarget)[keyof typeof PromotedBundleLineItemPriceTarget];

export const PromotedProductLineItemPriceTarget = {
  BASE_PRICE: 'BASE_PRICE',
  BASE_PRICE_WITH_MODIFIERS: 'BASE_PRICE_WITH_MODIFIERS',
} as const;
export type PromotedProductLineItemPriceTarget =
  (typeof PromotedProductLineItemPriceTarget)[keyof typeof PromotedProductLineItemPriceTarget];

export const PromotionPromoTagTarget = {
  PRODUCT: 'PRODUCT',
  PRODUCT_VARIANT: 'PRODUCT_VARIANT',
  BUNDLE: 'BUNDLE',
} as const;
export type PromotionPromoTagTarget = (typeof PromotionPromoTagTarget)[keyof typeof PromotionPromoTagTarget];

export const PromotionValidationTime = {
  CURRENT_TIME: 'CURRENT_TIME',
  REQUESTED_TIME: 'REQUESTED_TIME',
} as const;
export type PromotionValidationTime = (typeof PromotionValidationTime)[keyof typeof PromotionValidationTime];
