/*
 * Checks `wholeProducts` on the output of the real menu transform, so it also covers how that
 * transform lists variants.
 */
import { aCategory, aMenu, aProduct, aVariant } from './smallMenu';
import { transformKorvuMenu } from './transforms/transformKorvuMenu';
import { wholeProducts } from './wholeProducts';

it('lists a product once with all its sizes, even if the category also names some of them separately', () => {
  const size = ['option_appetizer_size'];
  const variants = ['single', 'family'].map((name) => aVariant(name, 100, { option_appetizer_size: name }));
  const menu = aMenu({
    products: [
      aProduct('fries', size, variants),
      aProduct('bread', size, [aVariant('loaf', 100, { option_appetizer_size: 'single' })]),
    ],
    categories: [
      aCategory('App/Side', [{ variantCode: 'family' }, { productCode: 'bread' }, { productCode: 'fries' }]),
    ],
  });
  const [, sides] = transformKorvuMenu(menu, 'CARRYOUT').categories;
  const shown = wholeProducts(sides?.products ?? []);
  // 'fries' arrives twice: first with only the size 'family', then after 'bread' with both sizes.
  // The fuller copy must win, but at the position of the first.
  expect(shown.map(({ id, options }) => [id, options[0]?.modifiers.length])).toEqual([
    ['fries', 2],
    ['bread', 1],
  ]);
});
