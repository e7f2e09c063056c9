import { transformDealBuilderToCartItem, transformPizzaBuilderStateToCartItem } from './bvdBuilderLines';
import { transformBvdCartToCart } from './bvdCart';
import { transformCartItemInputToBvdCartItem } from './bvdCartItem';
import { transformPlacementPortionToQuantities, transformQuantities } from './bvdQuantities';
import { aChoice } from '../../menu/smallMenu';
import type { CartModifierInput } from '../../model/cartInput';
import { aDealState, aMenuProduct, aPizzaState, aWingsState } from '../smallCart';

it.each([
  [[2, 0], 'LEFT', 'EXTRA'],
  [[0, 1], 'RIGHT', 'REGULAR'],
  [[1, 1], 'WHOLE', 'REGULAR'],
] as const)('reads and writes the counts %j', (counts, placement, portion) => {
  expect(transformQuantities([...counts])).toEqual({ placement, portion });
  expect(transformPlacementPortionToQuantities(placement, portion)).toEqual(counts);
});

it.each([
  [[2], 'WHOLE', 'EXTRA'],
  [[3], 'WHOLE', undefined],
  [[], 'WHOLE', 'NONE'],
  [[1, 1, 1], 'WHOLE', 'NONE'],
])('reads the counts %j', (counts, placement, portion) => {
  expect(transformQuantities(counts)).toEqual({ placement, portion });
});

const node = (display_name: string, modifiers: object[] = [], fields = {}) => ({
  display_name,
  modifiers,
  name: display_name.toLowerCase(),
  type: 'MODIFIER',
  ...fields,
});

it('reads a cart, and describes its lines', () => {
  const modifiers = [
    node('Large', [node('THIN CRUST')], { type: 'SIZE' }),
    node('Sauce', [node('CLASSIC MARINARA')]),
    node('Meats', [node('Pepperoni', [], { quantities: [0, 2] })]),
    node('Veggies', [node('Onions')]),
  ];
  const line = { cart_item_id: 'line', display_name: 'Pizza', modifiers, name: 'pizza', type: 'PIZZA' };
  const cart = transformBvdCartToCart({
    cart_id: 'cart-1',
    failed_items: [line],
    fees: [{ name: 'Delivery' }],
    items: [line, { ...line, modifiers: [] }],
  });

  expect(cart).toMatchObject({
    cartId: 'cart-1',
    failedItems: { data: [{ cartItemId: 'line' }], type: 'Fail' },
    fees: [{ amount: 0, name: 'Delivery' }],
    tax: [{ amount: 0, name: 'Tax' }],
  });
  expect(cart.items[0]).toMatchObject({
    description: 'Large, Thin Crust, Classic Marinara\nWhole: Onions\nRight: Pepperoni (extra)',
    price: 0,
    quantity: 1,
  });
  expect(cart.items[0]?.modifiers?.[2]?.modifiers[0]).toMatchObject({
    id: 'pepperoni',
    placement: 'RIGHT',
    portion: 'EXTRA',
  });
  expect(cart.items[1]).toMatchObject({ description: '' });
  expect(cart.items[1]).not.toHaveProperty('modifiers');
});

describe('new lines', () => {
  const topping = (fields: Partial<CartModifierInput> = {}): CartModifierInput => ({
    id: 'pepperoni',
    type: 'MODIFIER',
    ...fields,
  });
  const meats = topping({
    id: 'meats',
    modifiers: [topping({ modifiers: [topping()] })],
    placement: 'LEFT',
    portion: 'EXTRA',
  });

  it("give a pizza's toppings the counts of their group", () => {
    expect(
      transformCartItemInputToBvdCartItem({ id: 'pizza', modifiers: [meats], type: 'PIZZA' }),
    ).toMatchObject({
      modifiers: [{ name: 'meats', modifiers: [{ modifiers: [], name: 'pepperoni', quantities: [2, 0] }] }],
    });
  });

  it('nest the products of a deal under its steps', () => {
    const pizza = topping({ id: 'pizza', modifiers: [meats], quantity: 1, type: 'PIZZA' });
    const step = topping({ id: 'first', modifiers: [pizza], type: 'STEP' });
    expect(
      transformCartItemInputToBvdCartItem({ id: 'deal', modifiers: [step], type: 'DISCOUNT' }),
    ).toMatchObject({
      modifiers: [
        {
          name: 'first',
          type: 'STEP',
          modifiers: [{ name: 'pizza', verified_age_gate: true, modifiers: [{ name: 'meats' }] }],
        },
      ],
    });
  });
});

describe('lines of the builders', () => {
  const half = aChoice('pepperoni', { placement: 'LEFT', splittable: true });
  const pizza = (splittable: boolean) =>
    aPizzaState({
      selectedCrust: aChoice('thin', { splittable }),
      selectedSize: aChoice('large', { type: 'SIZE' }),
      selectedToppings: [half],
    });

  it.each([
    [true, [1, 0]],
    [false, [1, 1]],
  ])('split toppings only on a crust that can be split (%s)', (splittable, quantities) => {
    const [line] = transformPizzaBuilderStateToCartItem(pizza(splittable)).items;
    expect(line.modifiers).toEqual([
      {},
      {},
      expect.objectContaining({ modifiers: [expect.objectContaining({ name: 'thin' })], type: 'SIZE' }),
      { displayName: 'pepperoni name', name: 'pepperoni', quantities, type: 'MODIFIER' },
    ]);
  });

  it('refuse wings without a size', () => {
    const deal = aDealState(['first'], { 0: aWingsState({ selectedWings: aMenuProduct('wings') }) });
    expect(() => transformDealBuilderToCartItem(deal)).toThrow('No selected wing to add to cart');
  });
});
