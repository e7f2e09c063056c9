import { htmlToString } from './htmlToString';
import {
  filterDealZestorsVariants,
  filterVariantsSlotsModifiersByAccessPointWeb,
  removeBundleOnlyVariants,
} from './menuFilters';
import { sortByOutOfStock } from './menuSorts';
import { parseGqlId } from './parseGqlId';
import { aMenu, aModifier, aProduct, aSlot, aVariant, privately } from './smallMenu';

it('hides variants, slots and modifiers that are kept off the web, with a looser rule for modifiers', () => {
  const values = ['Y', 'y', 'N'];
  const { products, slots, modifiers } = filterVariantsSlotsModifiersByAccessPointWeb(
    [
      aProduct(
        'some',
        [],
        [
          ...values.map((value) => aVariant(value, 1, {}, privately('access-point-Web', value))),
          aVariant('none', 1),
        ],
      ),
      aProduct('gone', [], [aVariant('N', 1, {}, privately('access-point-Web', 'N'))]),
    ],
    values.map((value) => aSlot(value, {}, privately('access-point-Web', value))),
    values.map((value) => aModifier(value, privately('access-point-Web', value))),
  );
  expect(products.map((product) => product.variants.map(({ variantCode }) => variantCode))).toEqual([
    ['Y', 'none'],
  ]);
  expect(slots.map(({ slotCode }) => slotCode)).toEqual(['Y']);
  expect(modifiers.map(({ modifierCode }) => modifierCode)).toEqual(['Y', 'y']);
});

it('shows deal-only and lineup variants only where they belong', () => {
  const marked = (key: string) => [
    ...['Y', 'N'].map((value) => aVariant(value, 1, {}, privately(key, value))),
    aVariant('-', 1),
  ];
  const codes = (variants: { variantCode: string }[]) =>
    variants.map(({ variantCode }) => variantCode).join('');
  expect(codes(removeBundleOnlyVariants(marked('bundlesOnly')))).toBe('N-');
  expect(codes(filterDealZestorsVariants(marked('dealZestors'), true))).toBe('Y');
  expect(codes(filterDealZestorsVariants(marked('dealZestors'), false))).toBe('-');
});

it('puts sold-out entries last', () => {
  const entries = [{ id: 1, outOfStock: true }, { id: 2 }, { id: 3, outOfStock: false }];
  expect(sortByOutOfStock(entries).map(({ id }) => id)).toEqual([2, 3, 1]);
  expect(sortByOutOfStock(undefined)).toEqual([]);
});

it.each([
  ['a/b/c', 'c'],
  ['abc', 'abc'],
  ['a/b/', ''],
  [undefined, ''],
])('reads the last segment of %s', (id, segment) => {
  expect(parseGqlId(id)).toBe(segment);
});

it('turns HTML into plain text, keeps whitespace and codes, and leaves the original unchanged', () => {
  const variant = aVariant('V&amp;1', 1, {}, { nutritionInformation: [{ calories: 1, name: 'Tom&#39;s' }] });
  const products = [
    aProduct('A&amp;B', [], [variant], {
      name: ' Brevaro<sup>&#174;</sup>  Bites&reg; ',
      description: 'a < b &unknown; &lt;b&gt;<br/>c',
    }),
    aProduct('plain', [], []),
  ];
  const menu = aMenu({ products });
  const before = structuredClone(menu);
  const [bites, plain] = htmlToString(menu).products;
  expect(bites).toMatchObject({
    productCode: 'A&amp;B',
    name: ' Brevaro®  Bites® ',
    description: 'a < b &unknown; <b>\nc',
    variants: [{ variantCode: 'V&amp;1', nutritionInformation: [{ name: "Tom's" }] }],
  });
  expect(plain).toBe(products[1]);
  expect(menu).toEqual(before);
});
