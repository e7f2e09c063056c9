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

/** An item passes without the key, or when the key holds exactly the including value. */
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

/** Leaves out what the menu keeps off the web and the app; content preview shows it all. */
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
    // A modifier is hidden by "N" alone, unlike a variant or a slot.
    modifiers: modifiers.filter((modifier) => findPrivateMetafield(modifier, ACCESS_POINT)?.value !== 'N'),
  };
}

/** Drops the variants that are sold only inside deals. */
export function removeBundleOnlyVariants(variants: KorvuVariant[]): KorvuVariant[] {
  return variants.filter((variant) => filterItemByPrivateMetafield(variant, BUNDLES_ONLY, 'Y', 'N'));
}

/** The lineup shows its own variants only; every other category shows none that carries the lineup's key. */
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
