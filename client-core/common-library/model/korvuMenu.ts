import type { CurrencyCode, DiningOccasion } from './domainEnums';

/** An amount in whole cents. A missing amount counts as 0. */
export type Money = { amount?: number; currencyCode: CurrencyCode };

export type KorvuMetafield = {
  key: string;
  value: string;
  namespace?: string;
  valueType?: string;
  description?: string | null;
};

export type KorvuImage = { key: string; url: string };

export type KorvuTimeFrame = {
  blackout?: boolean | null;
  /** Monday 1 to Sunday 7. */
  days: number[];
  /** "hh:mm:ss" */
  intervalStartTime: string;
  /** "hh:mm:ss", up to "24:00:00" */
  duration: string;
  startDate?: string | null;
  endDate?: string | null;
};

export type KorvuScheduleEntry = { occasion: DiningOccasion; timeFrame: KorvuTimeFrame };

/** An empty schedule means always available. */
export type KorvuAvailability = { schedule: KorvuScheduleEntry[] };

export type KorvuCategoryItem = {
  bundleCode?: string | null;
  productCode?: string | null;
  variantCode?: string | null;
};

export type KorvuCategoryLink = {
  path?: string | null;
  type?: string | null;
  display_text?: string | null;
  title?: string | null;
};

export type KorvuCategory = {
  categoryCode: string;
  name: string;
  displayName?: string | null;
  index?: number | null;
  items: KorvuCategoryItem[];
  metafields: KorvuMetafield[];
  privateMetafields: KorvuMetafield[];
  heading?: string | null;
  subHeading?: string | null;
  legalDisclaimer?: string | null;
  isNational?: boolean | null;
  link?: KorvuCategoryLink | null;
};

export type KorvuSelectedOptionValue = { optionTypeCode: string; optionValueCode: string };

export type KorvuDefaultModifier = {
  modifierCode: string;
  modifierWeightCode: string;
  slotCode: string;
};

/** The price of one weight of a modifier on one variant, or its exclusion from the variant. */
export type KorvuModifierWeightPrice = {
  modifierWeightCode: string;
  price?: Money | null;
  isExcludedFromVariant?: boolean | null;
};

export type KorvuVariantSlotModifier = { modifierCode: string; weights: KorvuModifierWeightPrice[] };

export type KorvuWeightPriceRange = {
  rangeStart: number;
  /** null when the range has no upper end */
  rangeEnd: number | null;
  /** for each unit of weight */
  price: Money;
  applyModifierWeightUpcharge?: boolean;
};

/** A slot's prices and limits on one variant. */
export type KorvuVariantSlot = {
  slotCode: string;
  minModifierWeight: number;
  maxModifierWeight: number;
  modifiers: KorvuVariantSlotModifier[];
  /** empty when the slot is priced by modifier weight alone */
  weightPriceRanges: KorvuWeightPriceRange[];
};

export type KorvuNutritionInformation = {
  calories: number;
  servings?: string;
  unit?: string;
  units?: string;
  name?: string | null;
  portion?: string | number | null;
  additionalNutrition?: KorvuNutritionInformation[] | null;
};

export type KorvuVariant = {
  variantCode: string;
  price: Money;
  blackout?: boolean | null;
  selectedOptionValues: KorvuSelectedOptionValue[];
  slots: KorvuVariantSlot[];
  defaultModifiers: KorvuDefaultModifier[];
  nutritionInformation: KorvuNutritionInformation[];
  metafields: KorvuMetafield[];
  privateMetafields: KorvuMetafield[];
};

export type KorvuProduct = {
  productCode: string;
  name: string;
  description?: string | null;
  legalText?: string | null;
  /** Codes of the option types that the variants are built from; they decide the product's kind. */
  options: string[];
  /** null if the first variant is the default */
  defaultVariantCode: string | null;
  blackout?: boolean | null;
  availability?: KorvuAvailability | null;
  images: KorvuImage[];
  metafields: KorvuMetafield[];
  privateMetafields: KorvuMetafield[];
  variants: KorvuVariant[];
};

/** `weights` holds weight codes, in the order to offer them. */
export type KorvuSlotModifier = { modifierCode: string; weights: string[] };

export type KorvuSlot = {
  slotCode: string;
  name: string;
  /** in display order */
  modifiers: KorvuSlotModifier[];
  metafields: KorvuMetafield[];
  privateMetafields: KorvuMetafield[];
};

export type KorvuModifierNutrition = {
  variantCodes: string[];
  /** calories by weight code */
  weightCalories: Record<string, number>;
  name?: string | null;
  units?: string;
};

export type KorvuModifier = {
  modifierCode: string;
  name: string;
  description?: string | null;
  blackout?: boolean | null;
  images: KorvuImage[];
  metafields: KorvuMetafield[];
  privateMetafields: KorvuMetafield[];
  nutritionInformation?: KorvuModifierNutrition[] | null;
};

export type KorvuOptionType = {
  optionTypeCode: string;
  name: string;
  /** option value codes, in display order */
  values: string[];
};

export type KorvuOptionValue = {
  optionValueCode: string;
  name: string;
  description?: string | null;
  blackout?: boolean | null;
  images: KorvuImage[];
  metafields: KorvuMetafield[];
  privateMetafields: KorvuMetafield[];
};

export type KorvuBundleChoiceEntry = {
  choiceCode: string;
  /** 1 or more makes the step required */
  minAllowedSelections: number;
  maxAllowedSelections: number;
  defaultVariantCodes?: string[] | null;
  /** the share of the deal's price that belongs to one selection */
  allocatedPrice?: Money | null;
};

export type KorvuBundle = {
  bundleCode: string;
  /** further codes that open the deal, separated by commas */
  bundleNavigationCode?: string | null;
  name: string;
  description?: string | null;
  legalText?: string | null;
  price: Money;
  blackout?: boolean | null;
  visibleOnline: boolean;
  redeemableOnline: boolean;
  availability?: KorvuAvailability | null;
  images?: KorvuImage[] | null;
  metafields: KorvuMetafield[];
  privateMetafields?: KorvuMetafield[] | null;
  choices: KorvuBundleChoiceEntry[];
};

/** A variant that a deal's choice offers, and what it adds to the deal's price. */
export type KorvuBundleChoiceVariant = { variantCode: string; upcharge?: Money | null };

export type KorvuBundleChoice = {
  choiceCode: string;
  name: string;
  displayText?: string | null;
  variants: KorvuBundleChoiceVariant[];
};

export type KorvuUpsell = {
  korvuProductCode: string;
  korvuVariantCode: string;
  korvuSlotCode: string;
  korvuModifierCode: string;
};

/** A store's whole menu, as the content gateway sends it. */
export type KorvuMenu = {
  categories: KorvuCategory[];
  products: KorvuProduct[];
  bundles: KorvuBundle[];
  bundleChoices: KorvuBundleChoice[];
  modifiers: KorvuModifier[];
  optionTypes: KorvuOptionType[];
  optionValues: KorvuOptionValue[];
  slots: KorvuSlot[];
  upsells?: KorvuUpsell[] | null;
};
