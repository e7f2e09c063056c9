/*
 * Builds maps from code to record for a whole menu document and caches them by the document's
 * identity. The variants are indexed first, because the set of lineup codes is derived from their
 * holders. That variant map has a cache of its own, keyed by the list of products, so it can also
 * be used without a full index. Neither cache notices later changes, so a menu must be treated as
 * read-only once it has been indexed.
 */
import { isLineupVariant } from './menuFilters';
import type {
  KorvuBundle,
  KorvuBundleChoice,
  KorvuMenu,
  KorvuModifier,
  KorvuOptionValue,
  KorvuProduct,
  KorvuSlot,
  KorvuVariant,
} from '../model/korvuMenu';

type VariantHolder = { product: KorvuProduct; variant: KorvuVariant };

/** The first record in the menu for each code. For a variant, every product that contains it. */
export type MenuIndex = {
  products: ReadonlyMap<string, KorvuProduct>;
  /**
   * The type promises at least one holder, so the first can be read without a check once a code is
   * found.
   */
  variants: ReadonlyMap<string, [VariantHolder, ...VariantHolder[]]>;
  lineupVariantCodes: ReadonlySet<string>;
  modifiers: ReadonlyMap<string, KorvuModifier>;
  optionValues: ReadonlyMap<string, KorvuOptionValue>;
  slots: ReadonlyMap<string, KorvuSlot>;
  bundles: ReadonlyMap<string, KorvuBundle>;
  bundleChoices: ReadonlyMap<string, KorvuBundleChoice>;
};

const indexes = new WeakMap<KorvuMenu, MenuIndex>();

/** Look-ups by code into one menu document, built once for each document and dropped with it. */
export function menuIndex(menu: KorvuMenu): MenuIndex {
  let index = indexes.get(menu);
  if (!index) indexes.set(menu, (index = buildIndex(menu)));
  return index;
}

function buildIndex(menu: KorvuMenu): MenuIndex {
  const variants = variantHolders(menu.products);
  const lineupVariantCodes = new Set<string>();
  for (const [code, holders] of variants) {
    // One product that marks the variant is enough, even if other products contain the same code
    // without the mark.
    if (holders.some(({ variant }) => isLineupVariant(variant))) lineupVariantCodes.add(code);
  }
  return {
    products: byCode(menu.products, (product) => product.productCode),
    variants,
    lineupVariantCodes,
    modifiers: byCode(menu.modifiers, (modifier) => modifier.modifierCode),
    optionValues: byCode(menu.optionValues, (value) => value.optionValueCode),
    slots: byCode(menu.slots, (slot) => slot.slotCode),
    bundles: byCode(menu.bundles, (bundle) => bundle.bundleCode),
    bundleChoices: byCode(menu.bundleChoices, (choice) => choice.choiceCode),
  };
}

/**
 * Keyed by the array and not by its contents: a filtered copy of a menu's products gets a map of
 * its own.
 */
const holdersByProducts = new WeakMap<KorvuProduct[], Map<string, [VariantHolder, ...VariantHolder[]]>>();

/** The products that contain each variant, in menu order. Built once for each list of products. */
export function variantHolders(products: KorvuProduct[]): MenuIndex['variants'] {
  let holders = holdersByProducts.get(products);
  if (holders) return holders;
  holdersByProducts.set(products, (holders = new Map()));
  for (const product of products) {
    for (const variant of product.variants) {
      const known = holders.get(variant.variantCode);
      if (known) known.push({ product, variant });
      else holders.set(variant.variantCode, [{ product, variant }]);
    }
  }
  return holders;
}

export function byCode<Item>(items: readonly Item[], code: (item: Item) => string): Map<string, Item> {
  const found = new Map<string, Item>();
  // The first record wins: if two items have the code 'a', the later one is ignored.
  for (const item of items) if (!found.has(code(item))) found.set(code(item), item);
  return found;
}
