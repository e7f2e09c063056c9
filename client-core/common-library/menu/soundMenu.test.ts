import { aBundle, aBundleChoice, aCategory, aMenu, aProduct, aVariant, aVariantSlot } from './smallMenu';
import { soundMenu } from './soundMenu';
import type { KorvuMenu } from '../model/korvuMenu';
import { transformKorvuMenu } from './transforms/transformKorvuMenu';

const menu = aMenu({
  categories: [aCategory('Drink', [{ productCode: 'odd' }, { productCode: 'cola' }])],
  products: ['odd', 'cola'].map((code) =>
    aProduct(code, ['No Option'], [aVariant(code, 199, {}, { slots: [aVariantSlot('ice')] })]),
  ),
  bundles: [aBundle('odd', [{}]), aBundle('lunch', [{}])],
  bundleChoices: [aBundleChoice('odd', { cola: 0 }), aBundleChoice('choice', { cola: 0 })],
});

/** The menu with the first record of a list changed, or replaced with null if no change is given. */
function spoil(list: keyof KorvuMenu, change?: object): unknown {
  const [first, ...others] = menu[list] ?? [];
  return { ...menu, [list]: [change ? { ...first, ...change } : null, ...others] };
}

it.each<[string, unknown, string]>([
  ['a product that is null', spoil('products'), 'products[0]'],
  ['a product without variants', spoil('products', { variants: undefined }), 'products[0]'],
  ['a variant that is null', spoil('products', { variants: [null] }), 'products[0].variants[0]'],
  ['a picture that is null', spoil('products', { images: [null] }), 'products[0].images[0]'],
  ['a deal without a price', spoil('bundles', { price: null }), 'bundles[0]'],
  ['a deal without choices', spoil('bundles', { choices: null }), 'bundles[0]'],
  [
    'a deal whose hours have no days',
    spoil('bundles', { availability: { schedule: [{ occasion: 'CARRYOUT', timeFrame: {} }] } }),
    'bundles[0].availability.schedule[0]',
  ],
  ['a choice without variants', spoil('bundleChoices', { variants: null }), 'bundleChoices[0]'],
  ['an option value that is null', spoil('optionValues'), 'optionValues[0]'],
  ['a category without items', spoil('categories', { items: null }), 'categories[0]'],
])('the menu survives %s', (_name, spoiled, place) => {
  const report = jest.fn();
  const sound = soundMenu(spoiled, report);
  expect(report.mock.calls[0]).toEqual([place]);

  const [deals, drinks] = transformKorvuMenu(sound ?? aMenu(), 'CARRYOUT').categories;
  // A damaged deal is left out entirely: without its hours or one of its choices, it would be a different deal.
  const isDeal = place.startsWith('bundles');
  expect(deals?.products.map(({ id }) => id)).toEqual(isDeal ? ['lunch'] : ['odd', 'lunch']);
  if (place !== 'categories[0]') expect(drinks?.products.map(({ id }) => id)).toContain('cola');
});

it('leaves out a dip without flavors', () => {
  const dip = 'CLSS070A|PROD339XS';
  const report = jest.fn();
  const sound = soundMenu(
    {
      ...menu,
      categories: [aCategory('Dip', [{ productCode: dip }, { productCode: 'cola' }])],
      products: [...menu.products, aProduct(dip, ['No Option'], [aVariant('cup', 99)])],
    },
    report,
  );
  expect(report).toHaveBeenCalledWith(dip);
  const [, dips] = transformKorvuMenu(sound ?? aMenu(), 'CARRYOUT').categories;
  expect(dips?.products.map(({ id }) => id)).toEqual(['cola']);
});

it('returns a sound menu unchanged', () => {
  expect(soundMenu(menu, () => undefined)).toBe(menu);
});
