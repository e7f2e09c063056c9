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
import { isLineupVariant } from './menuFilters';

/** The first record of the document for each code. */
export type MenuIndex = {
  products: ReadonlyMap<string, KorvuProduct>;
  variants: ReadonlyMap<string, { product: KorvuProduct; variant: KorvuVariant }>;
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
  const variants = new Map<string, { product: KorvuProduct; variant: KorvuVariant }>();
  const lineupVariantCodes = new Set<string>();
  for (const product of menu.products) {
    for (const variant of product.variants) {
      if (!variants.has(variant.variantCode)) variants.set(variant.variantCode, { product, variant });
      if (isLineupVariant(variant)) lineupVariantCodes.add(variant.variantCode);
    }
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

export function byCode<Item>(items: readonly Item[], code: (item: Item) => string): Map<string, Item> {
  const found = new Map<string, Item>();
  for (const item of items) if (!found.has(code(item))) found.set(code(item), item);
  return found;
}
