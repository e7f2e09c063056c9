import type { KorvuMenu } from 'client-core';
import { ardeloRows } from './ardelo';
import { buildBundleChoices } from './bundleChoices';
import { buildBundles } from './bundles';
import { buildCategories } from './categories';
import { dessertRows } from './desserts';
import { drinkRows } from './drinks';
import { meltRows } from './melts';
import type { MenuStore } from './menuStore';
import { buildModifiers } from './modifiers';
import { buildModifierWeights } from './modifierWeights';
import { buildOptionTypes, buildOptionValues } from './options';
import { pastaRows } from './pastas';
import { buildPizzaRows } from './pizzas';
import { buildProduct } from './productRecords';
import { schoolLunchRows } from './schoolLunches';
import { sideRows } from './sides';
import { buildSlots } from './slots';
import { buildUpsells } from './upsells';

type Version = { menuId: string; updated: string };

/** The whole menu of a store, as the content gateway sends it. */
export function buildMenu(store: MenuStore, { menuId, updated }: Version) {
  const slots = buildSlots(store);
  const products = [
    ...buildPizzaRows(store),
    ...meltRows,
    ...ardeloRows(store),
    ...sideRows(store),
    ...pastaRows,
    ...dessertRows(store),
    ...drinkRows(store),
    ...(store === '317022' ? schoolLunchRows : []),
  ].map(buildProduct);
  const variants = products.flatMap((product) => product.variants);
  const bundleChoices = buildBundleChoices(
    store,
    variants.map((variant) => variant.variantCode),
  );
  const prices = new Map(variants.map((variant) => [variant.variantCode, variant.price.amount]));
  const choicePrices = new Map(
    bundleChoices.map(({ choiceCode, name, variants: offered }) => {
      const cheapest = Math.min(...offered.map(({ variantCode }) => prices.get(variantCode) ?? 0));
      return [choiceCode, { name, price: Math.round(cheapest / 100) }];
    }),
  );

  const menu = {
    name: 'National Menu All Stores_BV US',
    slots,
    bundles: buildBundles(store, choicePrices),
    products,
    modifiers: buildModifiers(slots, modifiableVariants(slots, variants)),
    categories: buildCategories(store),
    optionTypes: buildOptionTypes(store),
    optionValues: buildOptionValues(store),
    bundleChoices,
    modifierWeights: buildModifierWeights(),
    menuId,
    updated,
    upsells: buildUpsells(store),
  };
  return menu satisfies KorvuMenu;
}

type Slots = ReturnType<typeof buildSlots>;
type Variants = ReturnType<typeof buildProduct>['variants'];

/** The variants, each with the modifiers in its slots, except those that it excludes at every weight. */
function modifiableVariants(slots: Slots, variants: Variants) {
  const weightsBySlot = new Map(
    slots.map((slot) => [
      slot.slotCode,
      new Map(slot.modifiers.map((modifier) => [modifier.modifierCode, modifier.weights.length])),
    ]),
  );
  return variants.map(({ variantCode, slots: entries }) => ({
    variantCode,
    offered: new Set(
      entries.flatMap((entry) => {
        const offered = new Map(weightsBySlot.get(entry.slotCode));
        for (const { modifierCode, weights } of entry.modifiers) {
          const excluded = weights.filter(
            (weight) => 'isExcludedFromVariant' in weight && weight.isExcludedFromVariant,
          );
          if (excluded.length === offered.get(modifierCode)) offered.delete(modifierCode);
        }
        return [...offered.keys()];
      }),
    ),
  }));
}
