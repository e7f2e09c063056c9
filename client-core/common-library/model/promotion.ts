import type { PromotedItemType, PromotionEffectType, PromotionRequirementType } from './cartEnums';
import type { PromotionAction } from './domainEnums';
import type { KorvuMetafield, Money } from './korvuMenu';

export type PromotedItem = {
  type: PromotedItemType;
  bundleCode?: string | null;
  productCode?: string | null;
  productVariantCode?: string | null;
};

export type PromotionOptionFilter = { optionTypeCode: string; optionValueCodes: string[] };

/** What a promotion discounts. */
export type PromotionEffect = {
  type: PromotionEffectType;
  items?: PromotedItem[] | null;
  optionFilters?: PromotionOptionFilter[] | null;
  excludedOptionFilters?: PromotionOptionFilter[] | null;
};

/** What the cart must hold for a promotion to apply. */
export type PromotionRequirement = {
  type: PromotionRequirementType;
  items?: PromotedItem[] | null;
  optionFilters?: PromotionOptionFilter[] | null;
  excludedOptionFilters?: PromotionOptionFilter[] | null;
  minimumTotalItems?: number;
  minimumSubtotal?: Money;
};

export type PromotionDefinition = {
  promotionId: string;
  displayName: string;
  effects: PromotionEffect[];
  requirements: PromotionRequirement[];
  privateMetafields?: KorvuMetafield[] | null;
};

/** Selects the menu items that a promotion discounts, or those that it requires. */
export type PromotionDefinitionFilter = { action: PromotionAction; definition: PromotionDefinition };
