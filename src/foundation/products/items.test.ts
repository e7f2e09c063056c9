import type { MenuModifier, MenuProduct, PizzaBuilderState, WingBuilderState } from 'client-core';
import { getItemsForCategory } from '#/for-outsiders/categoryItems';
import { getPizzaDescription, getWingsDescription } from './itemDescriptions';
import { productPicture } from './productPicture';
import { formatPriceForProduct } from './productPrice';
import {
  deepLinkHasValidProductID,
  shouldShowInterstitialForProduct,
  sortByOOSAndDisplayOrder,
} from './productUtils';
import { getToppingDescription } from './toppingDescription';

const choice = (name: string, more: Partial<MenuModifier> = {}): MenuModifier => ({
  id: name,
  name,
  displayOrder: 0,
  type: 'MODIFIER',
  ...more,
});
const product = (name: string, more: Partial<MenuProduct> = {}): MenuProduct => ({
  id: name,
  qoId: name,
  name,
  displayOrder: 0,
  type: 'PRODUCT',
  outOfStock: false,
  options: [],
  selectedOptions: [],
  ...more,
});
const group = (...modifiers: MenuModifier[]) => ({
  id: '',
  name: '',
  displayOrder: 0,
  type: 'GROUP' as const,
  modifiers,
});

test.each([
  [{ name: 'Ham', placement: 'WHOLE', portion: 'LIGHT' }, 'Ham'],
  [{ name: 'Ham', placement: 'RIGHT', portion: 'EXTRA' }, 'Extra Ham (Right)'],
  [{ name: 'Ham', quantities: [2] }, 'Extra Ham'],
  [{ name: 'Ham', quantities: [0, 1] }, 'Ham (Right)'],
  [{ name: 'Ham', quantities: [1, 1] }, 'Ham'],
  [{ name: 'Ham' }, ''],
])('topping %j reads "%s"', (topping, text) => expect(getToppingDescription(topping)).toBe(text));

describe('a pizza reads', () => {
  const ham = choice('Ham', { placement: 'LEFT', portion: 'REGULAR' });
  const pizza = (sizes: number, more: Partial<PizzaBuilderState>) =>
    getPizzaDescription({
      builder: { name: ' Veggie ', sizesAndCrusts: Array.from({ length: sizes }, () => choice('Large')) },
      selectedSize: choice('Large'),
      selectedSauce: null,
      selectedCheese: null,
      selectedToppings: [],
      ...more,
    } as PizzaBuilderState);

  test.each([
    [
      pizza(2, {
        selectedSauce: choice('Marinara', { portion: 'EXTRA' }),
        selectedCheese: choice('Cheese'),
        selectedToppings: [ham],
      }),
      'Veggie (Large)\nExtra Marinara Sauce, Cheese\nHam (Left)',
    ],
    [pizza(1, { selectedSauce: choice('Buffalo Sauce') }), 'Buffalo Sauce'],
    [pizza(1, { selectedToppings: [ham] }), '\nHam (Left)'],
  ])('%#', (text, expected) => expect(text).toBe(expected));
});

test.each([
  [
    {
      selectedSauce: choice('Honey BBQ'),
      selectedWings: product('Bone-In Wings'),
      selectedSize: choice('8 Pc'),
    },
    'Honey BBQ Bone-In Wings (8 Pc)',
  ],
  [{ selectedSauce: null, selectedWings: null, selectedSize: choice('8 Pc') }, '8 Pc'],
])('wings %#', (state, text) => expect(getWingsDescription(state as WingBuilderState)).toBe(text));

test.each([
  ['sides', ['f'], 'f a b'],
  ['sides', ['f', 'g', 'h', 'i'], 'f g h i'],
  ['wings', [], 'a b Create Your Own c d'],
  ['pizza', ['f'], 'Create Your Own a b Create Your Own c'],
])('section %s with %j featured shows %s', (id, featured, expected) => {
  const products = ['a', 'b', 'Create Your Own', 'c', 'd'].map((name) => ({ name }));
  const shown = getItemsForCategory({ id, products, featuredProducts: featured.map((name) => ({ name })) });
  expect(shown.map(({ name }) => name).join(' ')).toBe(expected);
});

test.each([
  ['nothing to choose', product('Water', { options: [group(choice('a')), group(choice('b'))] }), false],
  ['a choice', product('Pasta', { options: [group(choice('a'), choice('b'))] }), true],
  [
    'seasoned fries',
    product('Curly Fries', { options: [group(choice('a', { modifiers: [choice('x'), choice('y')] }))] }),
    true,
  ],
  [
    'the same by another name',
    product('Sticks', { options: [group(choice('a', { modifiers: [choice('x'), choice('y')] }))] }),
    false,
  ],
  ['no product', undefined, false],
])('%s opens the options: %#', (_name, item, expected) =>
  expect(shouldShowInterstitialForProduct(item)).toBe(expected),
);

test.each([
  ['CLSS001P|PROD230MV', 'PROD230MV.jpg'],
  ['CLSS030B|PROD967RR', 'PROD967RR.png'],
])('the picture of %s is %s', (id, file) => expect(productPicture(id).split('/').at(-1)).toBe(file));

test('sold-out choices come last, and the others are sorted', () => {
  const choices = [{ id: 1, outOfStock: true, displayOrder: 1 }, { id: 2, displayOrder: 5 }, { id: 3 }];
  expect(sortByOOSAndDisplayOrder(choices).map(({ id }) => id)).toEqual([3, 2, 1]);
});

test.each([
  ['brevaro://pizzas/ABC', true],
  ['brevaro://pizzas', false],
  ['brevaro://deals/', false],
  ['brevaro://deals/ABC/extra', false],
])('%s points at a product: %s', (link, expected) => expect(deepLinkHasValidProductID(link)).toBe(expected));

test.each([
  ['the options', product('Fries', { price: 100 }), [choice('L', { price: 499 }), choice('x')], 499],
  ['the product itself', product('Fries', { price: 100 }), [choice('L', { price: 0 })], 100],
  [
    'a deal of the recipe line',
    product('Large Tavern Deal', {
      type: 'DISCOUNT',
      price: 1000,
      upcharges: [
        { variantCode: 'CYO-SIZE050M', upcharge: { amount: 1, currencyCode: 'USD' } },
        { variantCode: 'XCYO-SIZE060L-1', upcharge: { amount: 250, currencyCode: 'USD' } },
      ],
    }),
    [choice('L', { price: 499 })],
    1250,
  ],
])('the price comes from %s', (_name, item, options, price) =>
  expect(formatPriceForProduct(item, options)).toBe(price),
);
