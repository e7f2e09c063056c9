import type {
  KorvuMetafield,
  KorvuModifier,
  KorvuProduct,
  KorvuSlot,
  KorvuVariant,
} from '../model/korvuMenu';

type WithPrivateMetafields = { privateMetafields?: KorvuMetafield[] | null };

const ACCESS_POINT = 'access-point-Web';
const BUNDLES_ONLY = 'bundlesOnly';
const LINEUP = 'dealZestors';

export function findPrivateMetafield(item: WithPrivateMetafields, key: string): KorvuMetafield | undefined {
  return item.privateMetafields?.find((field) => field.key === key);
}

/** Keeps an item that doesn't have the key, or has it with exactly `includingValue`. */
export function filterItemByPrivateMetafield(
  item: WithPrivateMetafields,
  key = ACCESS_POINT,
  excludingValue = 'N',
  includingValue = 'Y',
): boolean {
  const field = findPrivateMetafield(item, key);
  return !field || (field.value !== excludingValue && field.value === includingValue);
}

export function checkKeyIsPresent(item: WithPrivateMetafields, key: string): boolean {
  return findPrivateMetafield(item, key) !== undefined;
}

/** Removes what the menu hides from the web and the app. Content preview shows everything. */
export function filterVariantsSlotsModifiersByAccessPointWeb(
  products: KorvuProduct[],
  slots: KorvuSlot[],
  modifiers: KorvuModifier[],
  isPreviewMode = false,
): { products: KorvuProduct[]; slots: KorvuSlot[]; modifiers: KorvuModifier[] } {
  if (isPreviewMode) return { products, slots, modifiers };
  return {
    products: products.flatMap((product) => {
      const variants = product.variants.filter((variant) => filterItemByPrivateMetafield(variant));
      if (variants.length === 0) return [];
      return variants.length === product.variants.length ? product : { ...product, variants };
    }),
    slots: slots.filter((slot) => filterItemByPrivateMetafield(slot)),
    // Unlike variants and slots, modifiers are hidden only by "N".
    modifiers: modifiers.filter((modifier) => findPrivateMetafield(modifier, ACCESS_POINT)?.value !== 'N'),
  };
}

/** Drops the variants that are sold only inside deals. */
export function removeBundleOnlyVariants(variants: KorvuVariant[]): KorvuVariant[] {
  return variants.filter((variant) => filterItemByPrivateMetafield(variant, BUNDLES_ONLY, 'Y', 'N'));
}

/** Keeps only the lineup's own variants for the lineup, and only variants without its key everywhere else. */
export function filterDealZestorsVariants(variants: KorvuVariant[], isLineup: boolean): KorvuVariant[] {
  return variants.filter((variant) => {
    const field = findPrivateMetafield(variant, LINEUP);
    return isLineup ? field?.value === 'Y' : !field;
  });
}

export function isLineupVariant(variant: KorvuVariant): boolean {
  return variant.privateMetafields?.some(({ key, value }) => key === LINEUP && value === 'Y') ?? false;
}

export function getLineupItemsVariantCodes(products: KorvuProduct[]): string[] {
  const codes: string[] = [];
  for (const { variants } of products)
    for (const variant of variants) if (isLineupVariant(variant)) codes.push(variant.variantCode);
  return codes;
}
