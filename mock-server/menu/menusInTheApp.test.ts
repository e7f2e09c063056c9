/*
 * Runs the menu documents of two stores through the client's own transforms and checks what the
 * app would make of them. The document is turned into a hub of categories once per store, and the
 * tests read that hub, the converted menu or the raw document side by side. The lists of offenders
 * are compared with an empty list, so a failure names the product, step or deal at fault.
 */
import type { KorvuMenu } from 'client-core';
import {
  createDealsWithQuickAddPayload,
  htmlToString,
  transformKorvuBundleToDealBuilder,
  transformKorvuMenu,
} from 'client-core';
import { menuStore311016 } from './menuStore311016';
import { menuStore317022 } from './menuStore317022';

/** The number of products shown in a category, if it differs from the number in the document. */
const shownBy: Record<string, Record<string, number>> = {
  '311016': { pizza: 20, pasta: 11, desserts: 9, dips: 24, lineup: 28 },
  // The two school lunches are not for sale in the app.
  '317022': { pizza: 21, pasta: 11, desserts: 10, dips: 23, lineup: 28 },
};

describe.each([
  ['311016', menuStore311016],
  ['317022', menuStore317022],
])('the app, reading the menu of store %s', (store, document) => {
  // The JSON round trip makes a deep copy, so whatever the transforms do to the menu, the raw
  // document stays as it was for the comparisons below.
  const menu: KorvuMenu = htmlToString(JSON.parse(JSON.stringify(document)));
  const hub = transformKorvuMenu(menu, 'CARRYOUT');

  it('fills every category', () => {
    expect(hub.categories.map((category) => category.id)).toEqual(
      'deals pizza wings sides pasta desserts drinks dips lineup melts partyofone'.split(' '),
    );
    const shown = Object.fromEntries(
      hub.categories.map((category): [string, number] => [category.id, category.products.length]),
    );
    const listed = Object.fromEntries(
      document.categories.map((category) => [category.categoryCode, category.items.length]),
    );
    // The counts of the document are the base and those in shownBy override them, so a category
    // without an override must show exactly as many products as it lists. Both objects need the
    // same keys, so a document category that the hub lacks fails here too.
    expect(shown).toEqual({ ...listed, ...shownBy[store] });
  });

  it('has a price and a description for everything that a customer can add', () => {
    const products = hub.categories
      .flatMap((category) => category.products)
      .filter((product) => !('hidden' in product && product.hidden));
    // A price of 0 counts as missing here, just like an undefined one.
    expect(products.filter((product) => !product.price || product.outOfStock)).toEqual([]);
    const silent = products.filter((product) => !product.description).map((product) => product.name);
    expect(silent).toEqual(store === '311016' ? ['v Cinnamon Donut Bites'] : []);
  });

  it('has the calories of every dip', () => {
    const dips = hub.categories.find(({ id }) => id === 'dips')?.products ?? [];
    // Reads the first nutrition entry of the first modifier of the first option; a dip without any
    // link of that chain ends up as undefined and is reported by name, as is one with 0 calories.
    const calories = dips.map((dip) => [
      dip.name,
      'options' in dip ? dip.options?.[0]?.modifiers?.[0]?.nutrition?.[0]?.calories : undefined,
    ]);
    expect(calories.filter(([, value]) => !value)).toEqual([]);
  });

  it('has something to choose in every step of every deal', () => {
    const empty = menu.bundles.flatMap(({ bundleCode }) => {
      const deal = transformKorvuBundleToDealBuilder(bundleCode, menu);
      return deal.steps
        .filter((step) => step.outOfStock || step.recipes.length === 0)
        .map((step) => `${bundleCode} ${step.id}`);
    });
    expect(empty).toEqual([]);
  });

  it('never charges more for a deal than for its products outside deals', () => {
    const prices = new Map(
      document.products.flatMap((product) =>
        product.variants.map((variant) => [variant.variantCode, variant.price.amount] as const),
      ),
    );
    // Holds the highest price within each choice, so the comparison below is with the most that
    // the products could cost apart.
    const dearest = new Map(
      document.bundleChoices.map((choice) => [
        choice.choiceCode,
        Math.max(...choice.variants.map(({ variantCode }) => prices.get(variantCode) ?? 0)),
      ]),
    );
    // A choice counts as often as it may be selected: with a dearest variant of 1000 and two
    // selections it adds 2000, so a deal at 2000 passes and one at 2001 is reported. Deals priced
    // at 9999 or more are left out.
    const dear = document.bundles.filter(({ price, choices }) => {
      const apart = choices.map(
        (choice) => (dearest.get(choice.choiceCode) ?? 0) * choice.maxAllowedSelections,
      );
      return price.amount < 9999 && price.amount > apart.reduce((sum, part) => sum + part, 0);
    });
    expect(dear.map((bundle) => bundle.bundleCode)).toEqual([]);
  });

  it('can add some deals in one tap', () => {
    const deals = createDealsWithQuickAddPayload({
      menu,
      categories: menu.categories,
      occasion: 'CARRYOUT',
      bundleChoices: menu.bundleChoices,
      isPreviewMode: false,
    });
    const ready = deals.filter((deal) => deal.quickAddPayload);
    // Both the ids and their order must match, so a further deal that gains a payload fails this
    // test as well.
    expect(ready.map((deal) => deal.id)).toEqual(['MEALY33ZD', 'MEALY35ZE']);
  });
});
