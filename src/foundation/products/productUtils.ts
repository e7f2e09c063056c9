import { type DealProduct, ItemTypes, type MenuModifier, type MenuProduct } from 'client-core';

type Product = MenuProduct | DealProduct;

/** Whether the customer has to choose options before the product can be added. */
export function shouldShowInterstitialForProduct(
  product: Partial<Pick<Product, 'name' | 'options'>> | null | undefined,
): boolean {
  const options = product?.options;
  if (!Array.isArray(options)) return false;
  const isFriesWithChoice =
    product?.name?.toLowerCase().includes('fries') && (options[0]?.modifiers[0]?.modifiers?.length ?? 0) > 1;
  return options.some(({ modifiers }) => modifiers.length > 1 || isFriesWithChoice);
}

type Sortable = { outOfStock?: boolean; displayOrder?: number };

/** Sorts entries in stock first, then by display order. */
export function sortByOOSAndDisplayOrder<Item extends Sortable>(items: readonly Item[]): Item[] {
  return [...items].sort((a, b) => byStock(a, b) || (a.displayOrder ?? 0) - (b.displayOrder ?? 0));
}

/** Sorts entries in stock first and otherwise keeps their order. */
export function sortByOOS<Item extends Sortable>(items: readonly Item[]): Item[] {
  return [...items].sort(byStock);
}

export function isWingProduct(product: { type?: string } | null | undefined): boolean {
  return product?.type === ItemTypes.WINGS;
}

export function isDealProduct(product: { type?: string }): boolean {
  return product.type === ItemTypes.DISCOUNT;
}

/** What the chosen variant adds to the price of a deal, in cents. */
export function getMenuProductUpcharge({
  selectedOptions,
}: {
  selectedOptions?: Pick<MenuModifier, 'variantCode' | 'upcharge'>[];
}): number {
  return selectedOptions?.find(({ variantCode }) => variantCode)?.upcharge ?? 0;
}

export function itemContainsOptionsWithTypeCodes({
  options,
}: {
  options?: { optionTypeCode?: string }[];
}): boolean {
  return options?.some(({ optionTypeCode }) => Boolean(optionTypeCode)) ?? false;
}

export function dealContainsTypeCode(deal: { type?: string }): boolean {
  return Boolean(deal.type);
}

/** Whether a link, without its query, points at one pizza or one deal. */
export function deepLinkHasValidProductID(link: string | null | undefined): boolean {
  return /\/(?:pizzas|deals)\/[^/]+$/.test(link ?? '');
}

export function getProductIDFromDeepLinkURL(link: string): string {
  return link.slice(link.lastIndexOf('/') + 1);
}

function byStock(a: Sortable, b: Sortable) {
  return Number(Boolean(a.outOfStock)) - Number(Boolean(b.outOfStock));
}
