/*
 * Runs `transformKorvuMenu` on small hand-built menus and compares the categories and products
 * that come out. Several tests share the fixture `menu`, some replacing its categories through a
 * spread copy; the others build a menu with just the entries they need. Most results go through
 * `shown`, which reduces them to ids, so that a failure shows a wrong order or a missing product
 * directly. The remaining tests read prices, sizes or the sold-out mark from the full result.
 */
import {
  aBundle,
  aBundleChoice,
  aCategory,
  aMenu,
  aModifier,
  aProduct,
  aSlot,
  aVariant,
  aVariantSlot,
  privately,
} from '../smallMenu';
import { transformKorvuMenu } from './transformKorvuMenu';
import type { KorvuMenu } from '../../model/korvuMenu';
import type { PromotionDefinitionFilter } from '../../model/promotion';

const size = ['option_appetizer_size'];

/**
 * Most entries stand for one case. The codes 'gone' and 'none' belong to no product or bundle, so
 * their items must vanish. B3 has no availability and must not appear, and 'unlisted' is in no
 * category. The lineup has no index, which must put it last although it is the first in this list.
 */
const menu = aMenu({
  categories: [
    aCategory('lineup', [{ productCode: 'bread' }, { productCode: 'donuts' }]),
    aCategory('App/Side', [{ productCode: 'bread' }, { productCode: 'gone' }], {
      displayName: 'Sides',
      index: 2,
    }),
    aCategory('Dessert', [{ productCode: 'donuts' }, { productCode: 'hidden' }, { bundleCode: 'B2' }], {
      index: 1,
    }),
    aCategory('deals', [
      { bundleCode: 'B2' },
      { bundleCode: 'none' },
      { bundleCode: 'B1' },
      { bundleCode: 'B3' },
    ]),
  ],
  products: [
    aProduct('bread', size, [
      aVariant('bread1', 100),
      aVariant('bread2', 200, {}, privately('bundlesOnly', 'Y')),
    ]),
    aProduct('donuts', size, [aVariant('donuts1', 300, {}, privately('dealZestors', 'Y'))]),
    aProduct('hidden', size, [aVariant('hidden1', 100, {}, privately('access-point-Web', 'N'))]),
  ],
  bundles: [
    aBundle('B1', [], { visibleOnline: false }),
    aBundle('B2'),
    aBundle('B3', [], { availability: null }),
    aBundle('unlisted'),
  ],
});

/**
 * Keeps only the ids, in order. The optional arguments are `removeBundleVariants`, `isPreviewMode`
 * and the promotion, which default to true, false and none.
 */
const shown = (document: KorvuMenu, ...rest: [boolean?, boolean?, PromotionDefinitionFilter?]) =>
  transformKorvuMenu(document, 'CARRYOUT', ...rest).categories.map(({ id, products }) => [
    id,
    products.map((product) => product.id),
  ]);

it('lists the deals first, then the categories in order, each with its visible products', () => {
  // The one variant of 'donuts' is marked with 'dealZestors', so it shows in the lineup but not
  // among the desserts. With 'bread' it is the other way round: it has no such mark and shows only
  // among the sides. The deals follow the order of the deals category, B2 before B1, not that of
  // the bundles.
  expect(shown(menu)).toEqual([
    ['deals', ['B2', 'B1']],
    ['desserts', ['B2']],
    ['sides', ['bread']],
    ['lineup', ['donuts']],
  ]);
  const [deals, , sides] = transformKorvuMenu(menu, 'CARRYOUT').categories;
  // B1 isn't visible online, so it stays in the list of deals but isn't featured.
  expect(deals?.featuredProducts.map(({ id }) => id)).toEqual(['B2']);
  expect(sides).toMatchObject({ name: 'Sides', displayOrder: 2 });
});

it('shows hidden products in preview, and deal-only variants on request', () => {
  // Preview adds 'hidden', which is switched off for the web. It doesn't add 'donuts', because the
  // rule for the lineup still applies.
  expect(shown(menu, true, true)[1]).toEqual(['desserts', ['hidden', 'B2']]);
  // Counts the sizes of the bread. The two variants need different size values, or they would not
  // count as two sizes. The category is at index 1 because the deals come before it.
  const variantsOfBread = (removeBundleVariants: boolean) =>
    transformKorvuMenu(
      aMenu({
        categories: [aCategory('x', [{ productCode: 'bread' }])],
        products: [
          aProduct('bread', size, [
            aVariant('a', 1, { option_appetizer_size: 'single' }),
            aVariant('b', 1, { option_appetizer_size: 'family' }, privately('bundlesOnly', 'Y')),
          ]),
        ],
      }),
      'CARRYOUT',
      removeBundleVariants,
    ).categories[1]?.products[0]?.options[0]?.modifiers.length;
  expect([variantsOfBread(true), variantsOfBread(false)]).toEqual([1, 2]);
});

it('lists every deal of a menu without a deals category', () => {
  // Without a deals category, the bundles come in the menu's own order, including 'unlisted'. B3
  // is still left out.
  expect(shown({ ...menu, categories: [] })).toEqual([['deals', ['B1', 'B2', 'unlisted']]]);
});

it('gives categories that share an id the items of the last one, and keeps a promotions category', () => {
  const categories = [
    aCategory('Individual Eats', [{ productCode: 'donuts' }]),
    aCategory('Party of One', [{ productCode: 'bread' }]),
    aCategory('Promo', [{ bundleCode: 'B1' }]),
  ];
  // Both codes map to the id 'partyofone', so the 'donuts' of the first category are lost. 'Promo'
  // gets the id 'deals', but it stays a category of its own beside the one that `slice(1)` cuts
  // off.
  expect(shown({ ...menu, categories }).slice(1)).toEqual([
    ['partyofone', ['bread']],
    ['partyofone', ['bread']],
    ['deals', ['B1']],
  ]);
});

it('lists a product once for each variant that a category names, each time with all of these variants', () => {
  const products = [
    aProduct(
      'drink',
      ['option_appetizer_size'],
      [
        aVariant('v1', 1, { option_appetizer_size: 'single' }),
        aVariant('v2', 2, { option_appetizer_size: 'family' }),
        aVariant('v3', 3, { option_appetizer_size: 'other' }),
      ],
    ),
  ];
  // Two items name variants of one product, so two copies are expected. No item names 'v3', so
  // neither copy has it.
  const categories = [aCategory('Drink', [{ variantCode: 'v1' }, { variantCode: 'v2' }])];
  const [, drinks] = transformKorvuMenu(aMenu({ products, categories }), 'CARRYOUT').categories;
  expect(
    drinks?.products.map(({ options }) => options[0]?.modifiers.map(({ variantCode }) => variantCode)),
  ).toEqual([
    ['v1', 'v2'],
    ['v1', 'v2'],
  ]);
});

it('lists each dip flavor as a product', () => {
  // The variant itself costs 0, so the expected 75 and 80 can only come from the prices in its
  // slot.
  const dip = aProduct('CLSS070A|PROD339XS', size, [
    aVariant('dip', 0, {}, { slots: [aVariantSlot('dips', { ranch: { NONE: 75 }, garlic: { NONE: 80 } })] }),
  ]);
  const document = aMenu({
    categories: [aCategory('Dip', [{ productCode: dip.productCode }])],
    products: [dip],
    modifiers: [aModifier('ranch'), aModifier('garlic')],
    slots: [aSlot('dips', { ranch: ['NONE'], garlic: ['NONE'] })],
  });
  const [, dips] = transformKorvuMenu(document, 'CARRYOUT').categories;
  expect(dips?.products.map(({ name, price }) => [name, price])).toEqual([
    ['ranch name', 75],
    ['garlic name', 80],
  ]);
});

it('contains only what a promotion covers, and no products without covered variants', () => {
  const promotion = (items: PromotionDefinitionFilter['definition']['effects'][number]['items']) => ({
    action: 0 as const,
    definition: {
      promotionId: '1',
      displayName: '',
      effects: [{ type: 'ItemLevelPromotionEffect' as const, items }],
      requirements: [],
      privateMetafields: [],
    },
  });
  // The promotion doesn't cover B2, which leaves the desserts empty. 'donuts' is named as a
  // product without a variant, and that isn't enough: the lineup, which lists it without a
  // promotion, is empty here. Categories stay in the result even when they have no products.
  expect(
    shown(
      menu,
      true,
      false,
      promotion([
        { type: 'PromotedItemBundle', bundleCode: 'B1' },
        { type: 'PromotedItemProduct', productCode: 'donuts' },
        { type: 'PromotedItemProductVariant', productCode: 'bread', productVariantCode: 'bread1' },
      ]),
    ),
  ).toEqual([
    ['deals', ['B1']],
    ['desserts', []],
    ['sides', ['bread']],
    ['lineup', []],
  ]);
});

it('marks a deal as sold out depending on its steps', () => {
  // Each choice holds the one product with its own code, and 'unknown' is the code of no product.
  // 'out' is blacked out on its variant, 'off' on the product.
  const document = aMenu({
    products: [
      aProduct('in', size, [aVariant('in', 1)]),
      aProduct('out', size, [aVariant('out', 1, {}, { blackout: true })]),
      aProduct('off', size, [aVariant('off', 1)], { blackout: true }),
    ],
    bundleChoices: ['in', 'out', 'off', 'unknown'].map((code) => aBundleChoice(code, { [code]: 0 })),
    bundles: [
      aBundle('sold', [{ choiceCode: 'in' }]),
      aBundle('optional out', [{ choiceCode: 'in' }, { choiceCode: 'out', minAllowedSelections: 0 }]),
      aBundle('required out', [{ choiceCode: 'in' }, { choiceCode: 'out' }]),
      aBundle('product off', [{ choiceCode: 'off' }]),
      aBundle('unknown', [{ choiceCode: 'unknown', minAllowedSelections: 0 }]),
      aBundle('no steps'),
      aBundle('blacked out', [{ choiceCode: 'in' }], { blackout: true }),
    ],
  });
  const [deals] = transformKorvuMenu(document, 'CARRYOUT').categories;
  // These are the deals still in stock. A sold-out choice does no harm if its step allows zero
  // selections, as in 'optional out'. But a deal whose only step leads to no product is sold out
  // even though that step is optional, and so is a deal without steps.
  expect(deals?.products.filter(({ outOfStock }) => !outOfStock).map(({ id }) => id)).toEqual([
    'sold',
    'optional out',
  ]);
});
