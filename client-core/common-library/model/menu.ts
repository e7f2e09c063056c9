import type { DealProduct, DealUpcharge } from './deal';
import type { ItemTypes, Placement, Portion, RuleType } from './domainEnums';
import type { KorvuImage, KorvuMetafield, KorvuVariantSlot, KorvuWeightPriceRange } from './korvuMenu';

export type Nutrition = {
  calories: number;
  name?: string | null;
  /** the option value codes and the variant code that the entry applies to */
  qualifiers?: string[];
  portion?: Portion | string | number | null;
  unit?: string;
  units?: string;
  servings?: string;
  additionalNutrition?: Nutrition[] | null;
};

/** A date range of a schedule. For display only: a deal's own schedule decides whether it is sold now. */
export type Availability = {
  days: number[];
  startTime: string;
  endTime: string;
  occasion: string;
  status: string;
};

/** Pictures, each named by its key in the menu. */
export type MenuImages = {
  imageURL?: string;
  universalMobileImageURL?: string;
  categoryPageImageURL?: string;
  featuredProductImageURL?: string;
  menuHubImageURL?: string;
};

/**
 * One choice, such as a size, crust, flavor, topping or sauce. Its fields depend on what it is. Choices inside it, such
 * as a size's crusts or a sauce's portions, are in `modifiers`.
 */
export type MenuModifier = MenuImages & {
  id: string;
  name: string;
  displayOrder: number;
  type: ItemTypes;
  subtype?: string;
  description?: string | null;
  internalName?: string;
  outOfStock?: boolean;
  selected?: boolean;
  metafields?: KorvuMetafield[];
  privateMetafields?: KorvuMetafield[];
  images?: KorvuImage[];
  modifiers?: MenuModifier[];
  sodiumWarning?: boolean;
  nutrition?: Nutrition[];
  price?: number;
  quantity?: number;

  optionTypeCode?: string;
  /** set if the choice determines the variant */
  variantCode?: string;
  /** cents that the variant adds inside a deal */
  upcharge?: number;
  /** the variant's prices by slot */
  upcharges?: KorvuVariantSlot[];
  slotPriceRanges?: Record<string, KorvuWeightPriceRange[]>;
  /** the maximum number of toppings on a crust */
  maxAllowed?: number;
  /** such as "8 slices" */
  sliceCount?: string;

  slotCode?: string;
  placement?: Placement;
  portion?: Portion;
  /** the weight codes that the choice can be ordered in */
  weights?: string[];
  /** the chosen weight */
  weightCode?: string;
  /** by weight code: the variants that exclude the weight */
  excludedVariants?: Record<string, string[]>;
  optionRequired?: boolean;
  rules?: MenuRule[];
  required?: boolean;
  splittable?: boolean;
};

export type ModifierGroup = {
  /** option type code or slot code; empty for the size group of a product without sizes */
  id: string;
  name: string;
  displayOrder: number;
  type: ItemTypes;
  modifiers: MenuModifier[];
  optionTypeCode?: string;
  slotCode?: string;
  optionRequired?: boolean;
  metafields?: KorvuMetafield[];
  privateMetafields?: KorvuMetafield[];
  nutrition?: Nutrition[];
};

export type MenuProduct = MenuImages & {
  id: string;
  qoId: string;
  name: string;
  description?: string;
  /** null if it is null in the menu */
  legalText?: string | null;
  displayOrder: number;
  type: ItemTypes;
  /** cents; missing on a deal's recipe that has no price of its own */
  price?: number;
  outOfStock: boolean;
  availability?: Availability[];
  /** the size group first, then a group for each slot */
  options: ModifierGroup[];
  /** the default size, then the default flavor or crust, then the preselected slot choices */
  selectedOptions: MenuModifier[];
  metafields?: KorvuMetafield[];
  privateMetafields?: KorvuMetafield[];
  sodiumWarning?: boolean;
  defaultSelectedOption?: string;
  glutenFree?: boolean;

  /** a deal's recipe that is built from scratch */
  isCYO?: boolean;
  customizationsIncluded?: number;
  /** not listed online */
  hidden?: boolean;
  upcharges?: DealUpcharge[];
  quantity?: number;
  specialInstructions?: string;

  allergenDisclaimer?: string;
  exists?: boolean;
  internalName?: string;
  nutrition?: Nutrition[];
  maxAllowed?: number;
  subcategories?: { subcategoryID: string; subcategoryName: string }[];
};

export type MenuCategory = {
  id: string;
  name: string;
  displayOrder: number;
  products: (MenuProduct | DealProduct)[];
  featuredProducts: (MenuProduct | DealProduct)[];
  metafields?: KorvuMetafield[];
  privateMetafields?: KorvuMetafield[];
  heading?: string;
  subHeading?: string;
  legalDisclaimer?: string;
};

export type MenuHub = {
  /** the deals first */
  categories: MenuCategory[];
  featuredProducts: (MenuProduct | DealProduct)[];
};

export type MenuRule = {
  action: RuleType;
  actionItem: { type: string; name?: string; id: string; price?: number };
  crustId?: string;
  sizeId?: string;
};

export type MenuRules = Record<RuleType, MenuRule[]>;

/** Everything that the pizza builder offers for one pizza or melt. */
export type PizzaBuilder = MenuImages & {
  id: string;
  name: string;
  internalName: string;
  description: string;
  type: ItemTypes;
  price: number;
  availability: Availability[];
  glutenFree: boolean;
  rules: MenuRules;
  /** sizes, each with its crusts */
  sizesAndCrusts: MenuModifier[];
  /** the groups "Cheeses" and "No Cheese" */
  cheeses: MenuModifier[];
  /** a group for each sauce, with its portions */
  sauces: MenuModifier[];
  /** the groups "Meats" and "Veggies" */
  toppings: MenuModifier[];
  preferences: MenuModifier[];
  finishers: MenuModifier[];
  isPanCrust?: boolean;
  outOfStock?: boolean;
};
