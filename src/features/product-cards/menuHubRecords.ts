import type { CartItemInput, ItemTypes } from 'client-core';
import type { PizzaDefaults } from '#/navigation/routeParameters';

export const MediumCardVariants = {
  MenuLarge: 'menu-large',
  MenuVarientOne: 'menu-variant-1',
  MenuVarientTwo: 'menu-variant-2',
  MenuVarientThree: 'menu-variant-3',
  MenuVarientFour: 'menu-variant-4',
} as const;
export type MediumCardVariants = (typeof MediumCardVariants)[keyof typeof MediumCardVariants];

export const HalfCardVariants = {
  HalfCardVarientOne: 'half-variant-1',
  HalfCardVarientTwo: 'half-variant-2',
  /** The third and fourth variant have a quantity picker and add to the cart themselves. */
  HalfCardVarientThree: 'half-variant-3',
  HalfCardVarientFour: 'half-variant-4',
  HalfCardVarientFive: 'half-variant-5',
  HalfCardVarientDeal: 'half-variant-deal',
} as const;
export type HalfCardVariants = (typeof HalfCardVariants)[keyof typeof HalfCardVariants];

export type CardVariant = MediumCardVariants | HalfCardVariants;

/** The hub's layout from the experiment service: its sections, their order, and the products to show first. */
export type MenuHubFilterData = {
  /** By category id; a length of 0 means all products. */
  menuSections: Record<string, { displayOrder: number; length?: number }>;
  featuredIds: Record<string, string[]>;
};

/**
 * Reads the layout from the flag's variables, which are edited by hand. Returns nothing if the sections are missing.
 * Everyone who requests a hub must use this, to share the cached answer.
 */
export function toMenuHubFilterData({
  menu_sections: sections,
  featured_ids: featuredIds,
}: Record<string, unknown>): MenuHubFilterData | undefined {
  const menuSections = Object.entries(sections ?? {}).map(([id, section]) => [id, { ...last, ...section }]);
  if (menuSections.length === 0) return undefined;
  const lists = Object.entries(featuredIds ?? {}).filter(([, ids]) => Array.isArray(ids));
  return { menuSections: Object.fromEntries(menuSections), featuredIds: Object.fromEntries(lists) };
}

const last = { displayOrder: 99 };

/** The choices of a pizza whose default is out of stock. */
export type OutOfStockDefaults = { crusts?: true; sizes?: true; sauces?: true };

export type MenuHubProduct = {
  /** A new random key each time the sections are built. */
  key: string;
  cardVariant: CardVariant;
  description?: string;
  /** For a deal, its bundle code. */
  id: string;
  imageURL?: string;
  glutenFree: boolean;
  name: string;
  nutritionCopy: string[];
  outOfStock: boolean;
  override?: { ctaCopy?: string; imageSource?: { uri: string } };
  parentCategoryID: string;
  /** The size and crust of a pizza that is listed under "Party of One". */
  pizzaDefaults?: PizzaDefaults;
  pizzaProductData?: { oosDefaults: OutOfStockDefaults; isCYO: boolean };
  /** Cents. */
  price: number;
  quantity: number;
  /** The cart line of a deal that can be added with one tap. */
  quickAddDealPayload?: CartItemInput;
  shouldShowNewBadge: boolean;
  type: ItemTypes;
};

/** The one row of the pizza and the drinks section, shown as a grid of tiles. */
export type MenuHubSubSection = { products: MenuHubProduct[]; parentCategoryID: string };

export type MenuHubSection = {
  key: string;
  title: string;
  category: { id: string; displayOrder: number; name: string };
  data: (MenuHubProduct | MenuHubSubSection)[];
  showSeeAll: boolean;
};

export const isMenuHubSubSection = (row: MenuHubProduct | MenuHubSubSection): row is MenuHubSubSection =>
  'products' in row;
