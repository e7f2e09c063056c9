/*
 * Defines the basic vocabularies of menu, cart and order records, each as a constant object with a
 * union type of the same name, and the empty records that stand in where nothing is loaded or
 * chosen. The imports are type-only and vanish at run time. That matters because `cartInput.ts`
 * refers back to this module, and because `codeMaps.ts` reads `Categories` while it loads. The
 * empty records are shared objects that nest one another, so a change made to one in place reaches
 * every user of it.
 */
import type { CartModifierInput } from './cartInput';
import type { DealBuilder } from './deal';
import type { MenuRule, PizzaBuilder } from './menu';

/** Ids of the menu categories. */
export const Categories = {
  DEALS: 'deals',
  DESSERTS: 'desserts',
  DIPS: 'dips',
  DRINKS: 'drinks',
  LINEUP: 'lineup',
  MELTS: 'melts',
  PARTYOFONE: 'partyofone',
  PASTA: 'pasta',
  PIZZA: 'pizza',
  QORZO: 'qorzo',
  SALADS: 'salads',
  SANDWICHES: 'sandwiches',
  SIDES: 'sides',
  SOUPS: 'soups',
  WINGS: 'wings',
} as const;
/**
 * These are the app's lower-case ids, not the codes of the menu document. `CategoryMap` turns a
 * code into an id, for example "App/Side" into "sides".
 */
export type Categories = (typeof Categories)[keyof typeof Categories];

/**
 * Holds eight of the fifteen ids. `CategoryMap` can also yield ids that are left out, such as
 * "melts", "salads" and "dips". Test the mapped id, since the raw code "Pizza" isn't found while
 * "pizza" is.
 */
export const SupportedCategories: ReadonlySet<string> = new Set([
  Categories.DEALS,
  Categories.PIZZA,
  Categories.WINGS,
  Categories.PASTA,
  Categories.DRINKS,
  Categories.SANDWICHES,
  Categories.SIDES,
  Categories.DESSERTS,
]);

/** The `type` tag of menu and cart records. */
export const ItemTypes = {
  STEP: 'STEP',
  DISCOUNT: 'DISCOUNT',
  GROUP: 'GROUP',
  MASTER_DISCOUNT: 'MASTER_DISCOUNT',
  MELT: 'MELT',
  MODIFIER: 'MODIFIER',
  MODIFIER_WEIGHT: 'MODIFIER_WEIGHT',
  PIZZA: 'PIZZA',
  PRODUCT: 'PRODUCT',
  PROMOTION: 'PROMOTION',
  SIZE: 'SIZE',
  SLOT: 'SLOT',
  WINGS: 'WINGS',
} as const;
export type ItemTypes = (typeof ItemTypes)[keyof typeof ItemTypes];

/** Names that replace a product's own name on the lineup. */
export const LineupNameOverrides = { MEDIUM_CYO: 'Medium 1-Topping Pizza' } as const;
export type LineupNameOverrides = (typeof LineupNameOverrides)[keyof typeof LineupNameOverrides];

/** The part of a pizza that a topping covers. */
export const Placement = {
  LEFT: 'LEFT',
  RIGHT: 'RIGHT',
  WHOLE: 'WHOLE',
} as const;
/**
 * `PlacementMultipliers` needs an entry for each member, so a new placement doesn't compile until
 * it has a factor there. The same goes for `Portion` and `PortionMultipliers`.
 */
export type Placement = (typeof Placement)[keyof typeof Placement];

/**
 * NONE is an explicit choice, such as no cheese, and differs from an absent `portion`, which cart
 * records allow.
 */
export const Portion = {
  EXTRA: 'EXTRA',
  LIGHT: 'LIGHT',
  NONE: 'NONE',
  REGULAR: 'REGULAR',
} as const;
export type Portion = (typeof Portion)[keyof typeof Portion];

/** Kinds of builder rules, and the keys of a rules record. */
export const RuleType = {
  ADD: 'ADD',
  DELETE: 'DELETE',
  INCLUDE: 'INCLUDE',
  PRICING: 'PRICING',
  RESTRICT: 'RESTRICT',
} as const;
/**
 * `EmptyRules` must have a list for each kind, so a new kind has to be added there as well.
 */
export type RuleType = (typeof RuleType)[keyof typeof RuleType];

export const SelectedBy = {
  SYSTEM: 'SYSTEM',
  USER: 'USER',
} as const;
export type SelectedBy = (typeof SelectedBy)[keyof typeof SelectedBy];

/** Which half of a promotion's definition a filter checks. Each number also maps back to its name. */
export const PromotionAction = { EFFECTS: 0, REQUIREMENTS: 1, 0: 'EFFECTS', 1: 'REQUIREMENTS' } as const;
/**
 * Names the two keys so that the type is 0 | 1; taking all keys would let in the reverse-mapped
 * names as well. EFFECTS is 0 and therefore falsy, so compare with `===` rather than testing for
 * truth.
 */
export type PromotionAction = (typeof PromotionAction)['EFFECTS' | 'REQUIREMENTS'];

/** The progress of one step of an order. */
export const StepStatus = {
  STEP_COMPLETE: 'STEP_COMPLETE',
  STEP_IN_PROGRESS: 'STEP_IN_PROGRESS',
  STEP_PENDING: 'STEP_PENDING',
} as const;
export type StepStatus = (typeof StepStatus)[keyof typeof StepStatus];

export const DiningOccasion = {
  DELIVERY: 'DELIVERY',
  CARRYOUT: 'CARRYOUT',
  DINE_IN: 'DINE_IN',
  DRIVE_THRU: 'DRIVE_THRU',
} as const;
/**
 * `Cart.occasionId` has this type, but `occasion` in the platform's cart record is a plain string
 * and must be checked or converted before it is used as one.
 */
export type DiningOccasion = (typeof DiningOccasion)[keyof typeof DiningOccasion];

export const CurrencyCode = {
  USD: 'USD',
  PEN: 'PEN',
  MXN: 'MXN',
  GBP: 'GBP',
  EUR: 'EUR',
  CAD: 'CAD',
  INR: 'INR',
} as const;
export type CurrencyCode = (typeof CurrencyCode)[keyof typeof CurrencyCode];

export const BundlePricingMode = {
  FIXED: 'FIXED',
  DISCOUNT_CHEAPEST_SELECTION_PERCENT_OFF: 'DISCOUNT_CHEAPEST_SELECTION_PERCENT_OFF',
  DISCOUNT_CHEAPEST_SELECTION_SET_FIXED: 'DISCOUNT_CHEAPEST_SELECTION_SET_FIXED',
  CONFIGURED_CHOICE_PRICING: 'CONFIGURED_CHOICE_PRICING',
  TIME_BASED_BUNDLE_PRICING: 'TIME_BASED_BUNDLE_PRICING',
} as const;
export type BundlePricingMode = (typeof BundlePricingMode)[keyof typeof BundlePricingMode];

export const ChoicePricingMode = {
  CHOICE_UPCHARGE: 'CHOICE_UPCHARGE',
  VARIANT_MENU_PRICE: 'VARIANT_MENU_PRICE',
} as const;
export type ChoicePricingMode = (typeof ChoicePricingMode)[keyof typeof ChoicePricingMode];

export const ProductVariantPricingMode = {
  FIXED: 'FIXED',
  TIME_BASED_VARIANT_PRICING: 'TIME_BASED_VARIANT_PRICING',
} as const;
export type ProductVariantPricingMode =
  (typeof ProductVariantPricingMode)[keyof typeof ProductVariantPricingMode];

/**
 * `CartMetafield` holds its `value` as a string whatever the type says, so an INTEGER or
 * JSON_STRING value still has to be parsed.
 */
export const MetafieldValueType = {
  STRING: 'STRING',
  INTEGER: 'INTEGER',
  JSON_STRING: 'JSON_STRING',
} as const;
export type MetafieldValueType = (typeof MetafieldValueType)[keyof typeof MetafieldValueType];

/* Empty values. Copy them before changing anything. */

export const EmptyRules: Record<RuleType, MenuRule[]> = {
  ADD: [],
  DELETE: [],
  INCLUDE: [],
  PRICING: [],
  RESTRICT: [],
};

/**
 * `rules` is the `EmptyRules` object itself. A spread copies only the top level, so pushing a rule
 * into such a copy would also change `EmptyRules`; copy the nested lists too.
 */
export const EmptyPizzaBuilder: PizzaBuilder = {
  availability: [],
  cheeses: [],
  description: '',
  finishers: [],
  glutenFree: false,
  id: '',
  imageURL: '',
  internalName: '',
  isPanCrust: false,
  name: '',
  outOfStock: false,
  preferences: [],
  price: 0,
  rules: EmptyRules,
  sauces: [],
  sizesAndCrusts: [],
  toppings: [],
  type: ItemTypes.PIZZA,
};

/**
 * Leaves `isBundle` and `isPromotion` undefined, which `DealBuilder` allows. Its empty `id` is
 * falsy, and looping over `steps` does nothing.
 */
export const EmptyDealBuilder: DealBuilder = {
  availability: [],
  displayOrder: 0,
  id: '',
  name: '',
  options: [],
  outOfStock: false,
  qoId: '',
  selectedOptions: [],
  steps: [],
  type: ItemTypes.DISCOUNT,
};

/** Stands for a deal step in which nothing is chosen. */
export const EmptyCartModifierInput: CartModifierInput = {
  id: '',
  modifiers: [],
  quantity: 1,
  type: ItemTypes.PRODUCT,
  variantCode: '',
};
