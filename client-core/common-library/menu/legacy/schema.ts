/*
 * Describes the replies of the legacy menu service as the transforms read them. The types promise
 * nothing at run time, because replies are cast to them unchecked. One recursive type, `GqlItem`,
 * stands for products, option groups and choices alike, and the types ending in `Data` give the
 * path to the content of a reply, inside the `GqlReply` wrapper.
 */
import type { Placement, Portion, RuleType } from '../../model/domainEnums';
import type { Availability, Nutrition } from '../../model/menu';
import type { CategoryImage, CategoryLink } from '../requests/categoryData';

/* What the legacy GraphQL menu service sends. */

export const OccasionV3 = {
  Carryout: 'CARRYOUT',
  Delivery: 'DELIVERY',
  UnknownOccasion: 'UNKNOWN_OCCASION',
} as const;
/**
 * Shares its name with the constant, so one import serves as both value and type.
 */
export type OccasionV3 = (typeof OccasionV3)[keyof typeof OccasionV3];

/**
 * Not interchangeable with `OccasionV3`: the unknown value is `UNKNOWN` here and
 * `UNKNOWN_OCCASION` there.
 */
export const OrderMethod = { Carryout: 'CARRYOUT', Delivery: 'DELIVERY', Unknown: 'UNKNOWN' } as const;
export type OrderMethod = (typeof OrderMethod)[keyof typeof OrderMethod];

type GqlRule = {
  /**
   * `UNKNOWN` can arrive although `RuleType` does not have it.
   */
  action?: RuleType | 'UNKNOWN' | null;
  actionItem?: { type: string; name?: string; id: string; price?: number } | null;
};

/** An item of the menu, and each of the choices inside it. Every field may be missing or null. */
export type GqlItem = {
  /** Path-like; the last segment is the item's code. */
  id?: string;
  name?: string;
  description?: string | null;
  internalName?: string | null;
  type?: string;
  /**
   * May be missing: a deal without one sorts ahead of a deal with 1.
   */
  displayOrder?: number | null;
  /** Cents. */
  price?: number | null;
  /**
   * Sold-out deals and recipes stay in their lists but are moved to the end.
   */
  outOfStock?: boolean | null;
  /** Whether the store sells it at all. */
  exists?: boolean | null;
  hidden?: boolean | null;
  required?: boolean | null;
  selected?: boolean | null;
  maxAllowed?: number | null;
  portion?: Portion | null;
  isCYO?: boolean | null;
  isPanCrust?: boolean | null;
  splittable?: boolean | null;
  glutenFree?: boolean | null;
  sodiumWarning?: boolean | null;
  combinableDiscount?: unknown;
  customizationsIncluded?: unknown;
  defaultSelectedOption?: unknown;
  allergenDisclaimer?: string | null;
  legalText?: string | null;
  imageURL?: string | null;
  categoryPageImageURL?: string | null;
  featuredProductImageURL?: string | null;
  menuHubImageURL?: string | null;
  universalMobileImageURL?: string | null;
  nutrition?: Nutrition[] | null;
  availability?: Availability[] | null;
  rules?: GqlRule[] | null;
  subcategories?: { subcategoryID: string; subcategoryName: string }[] | null;
  /**
   * The next level down. A pizza holds groups, its group Sizes holds the sizes, and each size
   * holds its crusts.
   */
  modifiers?: GqlItem[] | null;

  /** Added by the transforms. */
  placement?: Placement;
  /**
   * Names the kind of choice, such as `meats` for bacon or `crusts` for a thin crust.
   */
  subtype?: string;
  /**
   * Text built from the nutrition entry: servings of 8 with the unit slice give `8 slices`.
   */
  sliceCount?: string;
};

/** A product's place in a category. */
export type GqlCategoryProduct = {
  displayOrder?: number;
  name?: string;
  /**
   * The code by which the configuration refers to featured products.
   */
  qoId?: string;
  /**
   * A category in which no item has `exists` set is left out of the category cards.
   */
  item?: GqlItem | null;
};

export type GqlCategory = {
  id?: string;
  name?: string;
  displayName?: string;
  displayOrder?: number;
  heading?: string | null;
  subHeading?: string | null;
  legalDisclaimer?: string | null;
  isNational?: boolean | null;
  link?: CategoryLink | null;
  mainImage?: CategoryImage | null;
  products?: GqlCategoryProduct[] | null;
};

/** The result object of one operation. */
export type GqlReply<Data> = { data: Data };
/**
 * Each level may be null, so readers need a fallback for a reply without categories.
 */
export type MenuHubData = { menu?: { categories?: GqlCategory[] | null } | null };
export type DealsData = { store: { menu: { deals?: GqlItem[] | null; discounts?: GqlItem[] | null } } };
export type UpsellData = { Homepage: { upsells: { page: { item: GqlItem }[] } } };
export type PizzaBuilderData = { menu: { pizza: { item: GqlItem } } };
export type DealBuilderData = {
  /**
   * Each step offers a choice of recipes.
   */
  menu: { deal: { item: GqlItem & { steps?: (GqlItem & { recipes?: GqlItem[] })[] } } };
};
export type ProductData = { store: { menu: { item: GqlItem } } };
/**
 * Keyed by item; readers use the values and ignore the keys.
 */
export type ProductsByIdData = { store: { menu: Record<string, GqlItem> } };
export type CategoryProductsData = { menu: { category: GqlCategory } };
