/*
 * Checks how cart lines are turned back into the state of the pizza and wing builders. Most lines
 * start as a reply of the commerce platform and pass through transformKorvuCartToCart, so the
 * tests depend on that transform as well as on the ones they name. The pizza tests share one menu,
 * and each varies the line or part of that menu. The wings tests build their offer and their line
 * from the same slot name, because the slot decides whether a choice counts as an additional
 * option or as a dip.
 */
import { transformCartItemToPizzaBuilderState } from './cartItemToPizza';
import { transformCartItemToWingBuilder } from './cartItemToWings';
import {
  transformCartItemToPizzaBuilder,
  transformKorvuCartItemToPizzaBuilder,
} from '../../for-outsiders/pizzaLines';
import { aChoice, aMenu } from '../../menu/smallMenu';
import type { WingBuilder } from '../../model/builderState';
import type { CartItem } from '../../model/cart';
import { EmptyPizzaBuilder } from '../../model/domainEnums';
import type { PizzaBuilder } from '../../model/menu';
import { transformKorvuCartToCart } from '../cart/korvuCart';
import { aCartLine, aCartReply, aChosenProduct, aChosenSlot, aMenuProduct } from '../smallCart';

/**
 * One choice per weight, all with the same id, so a test can tell them apart only by weightCode or
 * name.
 */
const weights = (id: string, ...codes: string[]) =>
  codes.map((weightCode) => aChoice(id, { name: `${id} ${weightCode}`, weightCode }));

/**
 * Both sizes have a crust with the id 'thin', so just the variant code and the limits of 9 and 11
 * show which one was picked. Ranch shares the weight 'extra' with marinara and comes after it,
 * which would expose a search for the sauce by weight alone. Ham is out of stock, and the price of
 * 1299 differs from the 1000 expected for a line.
 */
const builder: PizzaBuilder = {
  ...EmptyPizzaBuilder,
  id: 'pizza',
  price: 1299,
  cheeses: [
    aChoice('Cheeses', { modifiers: weights('cheese', 'WHOLE_REGULAR', 'light') }),
    aChoice('No Cheese', { modifiers: weights('cheese', 'none') }),
  ],
  sauces: [
    aChoice('Marinara', { modifiers: weights('marinara', 'light', 'WHOLE_REGULAR', 'extra') }),
    aChoice('Ranch', { modifiers: weights('ranch', 'extra') }),
  ],
  toppings: [
    aChoice('Meats', { modifiers: [aChoice('pepperoni'), aChoice('ham', { outOfStock: true })] }),
    aChoice('Veggies', { modifiers: [aChoice('onions')] }),
  ],
  sizesAndCrusts: [
    aChoice('medium', {
      modifiers: [aChoice('thin', { maxAllowed: 9, variantCode: 'medium-thin' })],
      type: 'SIZE',
    }),
    aChoice('large', {
      modifiers: [aChoice('thin', { maxAllowed: 11, variantCode: 'large-thin' })],
      type: 'SIZE',
    }),
  ],
};

/**
 * The toppings are in another order than on the menu, and one of them is ham, which can't be
 * ordered. The id 'line' given here has to win over the 'line-0' that the helper below passes
 * along, as the first test expects it.
 */
function aPizzaLine(variantCode = 'large-thin'): CartItem {
  const configuredProduct = aChosenProduct('pizza', variantCode, [
    aChosenSlot('slot_pizza_cheese', { cheese: 'light' }),
    aChosenSlot('slot_pizza_sauce', { marinara: 'extra' }),
    aChosenSlot('slot_pizza_toppings', {
      onions: 'WHOLE_REGULAR',
      ham: 'WHOLE_REGULAR',
      pepperoni: 'LEFT_EXTRA',
    }),
  ]);
  return only([aCartLine('line', { configuredProduct, quantity: 3 })]);
}

/**
 * Sends the lines through a whole cart reply and returns the first item. It throws on an empty
 * result, so the tests get a CartItem that can't be undefined.
 */
function only(lineItems: Parameters<typeof aCartLine>[1][]): CartItem {
  const lines = lineItems.map((line, index) => aCartLine(`line-${index}`, line));
  const [item] = transformKorvuCartToCart(aCartReply({ lineItems: lines }), aMenu()).items;
  if (!item) throw new Error('The reply has no line.');
  return item;
}

it('reopens a pizza with the choices that are still offered', () => {
  // Ham is dropped because it is out of stock, and the rest keep the order of the line: onions,
  // then pepperoni. LEFT_EXTRA is split into the placement LEFT and the portion EXTRA. The price
  // is the line's, not the builder's.
  expect(transformCartItemToPizzaBuilderState(aPizzaLine(), builder)).toMatchObject({
    cartItemId: 'line',
    maxToppingsAllowed: 11,
    price: 1000,
    quantity: 3,
    selectedCheese: { weightCode: 'light' },
    selectedCrust: { variantCode: 'large-thin' },
    selectedSauce: { id: 'marinara', weightCode: 'extra' },
    selectedSize: { id: 'large' },
    selectedToppings: [
      { id: 'onions', placement: 'WHOLE' },
      {
        id: 'pepperoni',
        name: 'pepperoni name',
        placement: 'LEFT',
        portion: 'EXTRA',
        weightCode: 'LEFT_EXTRA',
      },
    ],
  });
});

it('reopens a pizza without size and crust if its crust has left the menu', () => {
  // The size is found through its crust, so a variant code that no crust has leaves both null, and
  // with them the limit for toppings.
  expect(transformCartItemToPizzaBuilderState(aPizzaLine('gone'), builder)).toMatchObject({
    maxToppingsAllowed: null,
    selectedCrust: null,
    selectedSize: null,
  });
});

it('offers only toppings that the crust of a reopened pizza can have', () => {
  // Ham has the single weight 'A', which is excluded on 'large-thin', so no weight is left for it
  // on this crust. Onions have the same weight without an exclusion and must stay.
  const ham = aChoice('ham', { excludedVariants: { A: ['large-thin'] }, weights: ['A'] });
  const onions = aChoice('onions', { weights: ['A'] });
  const toppings = [aChoice('Meats', { modifiers: [ham] }), aChoice('Veggies', { modifiers: [onions] })];
  const state = transformCartItemToPizzaBuilderState(aPizzaLine(), { ...builder, toppings });
  // Flattening the groups keeps the check independent of whether the emptied group stays in the
  // list.
  expect(state.toppings.flatMap(({ modifiers }) => modifiers)).toEqual([onions]);
});

it('reads pizza lines without reopening them', () => {
  const state = transformKorvuCartItemToPizzaBuilder(aPizzaLine(), builder);
  // Ham is kept here although it is out of stock, which is the difference from reopening: the line
  // is shown as it was ordered.
  expect(state).toMatchObject({
    price: 1000,
    selectedCheese: { weightCode: 'light' },
    selectedSauce: { id: 'marinara', weightCode: 'extra' },
    selectedSize: { id: 'large' },
    selectedToppings: [{ id: 'onions' }, { id: 'ham' }, { id: 'pepperoni', placement: 'LEFT' }],
  });
  // Without a line id the state can't be taken for one that edits an existing line.
  expect(state).not.toHaveProperty('cartItemId');
});

it('reads pizza lines of the legacy service by the names of their groups', () => {
  const node = (id: string, name: string, modifiers: CartItem['modifiers'] = [], fields = {}) => ({
    id,
    modifiers,
    name,
    price: 0,
    type: 'MODIFIER' as const,
    ...fields,
  });
  // These modifiers replace the slots of the line, so the choices must be found through names such
  // as 'Cheeses' and 'Meats' and through the type SIZE.
  const line: CartItem = {
    ...aPizzaLine(),
    modifiers: [
      node('cheese', 'Cheeses'),
      node('ranch', 'Sauces'),
      node('large', 'Large', [node('thin', 'Thin')], { type: 'SIZE' }),
      node('m', 'Meats', [node('pepperoni', 'Pepperoni', [], { placement: 'RIGHT', portion: 'REGULAR' })]),
    ],
  };
  // The price is now the builder's 1299. The cheese node has no weight, and the result is the last
  // cheese on the menu, the one with the weight 'none'.
  expect(transformCartItemToPizzaBuilder(line, builder)).toMatchObject({
    price: 1299,
    selectedCheese: { weightCode: 'none' },
    selectedCrust: { id: 'thin' },
    selectedSauce: { id: 'ranch' },
    selectedSize: { id: 'large' },
    selectedToppings: [{ id: 'pepperoni', placement: 'RIGHT', portion: 'REGULAR' }],
  });
});

describe('wings', () => {
  // The variant code belongs to the sauce, not to the size, so 'six-hot' identifies both at once.
  const sauce = aChoice('hot', {
    nutrition: [{ calories: 80, servings: '6', unit: 'wing', units: 'wings' }],
    variantCode: 'six-hot',
  });
  const group = (id: string, modifiers: ReturnType<typeof aChoice>[]) => ({
    id,
    modifiers,
    name: id,
    displayOrder: 0,
    type: 'GROUP' as const,
  });
  // Offers one wings product with a size and a second option, whose id is the slot under test.
  const offer = (slot: string): WingBuilder => {
    const options = [
      group('wing_size', [aChoice('six', { modifiers: [sauce] })]),
      group(slot, [aChoice('ranch'), aChoice('celery')]),
    ];
    return { dips: [], wings: [aMenuProduct('wings', { options })] };
  };
  const line = (variantCode: string, slot: string) =>
    only([
      { configuredProduct: aChosenProduct('wings', variantCode, [aChosenSlot(slot, { celery: 'NONE' })]) },
    ]);

  // 'slot_sides' is neither a size nor a dip slot, so celery comes back as the additional option.
  // The nutrition text is made from the entry of the sauce.
  it('are reopened with size, sauce and additional option', () => {
    const slot = 'slot_sides';
    expect(transformCartItemToWingBuilder(line('six-hot', slot), offer(slot))).toMatchObject({
      nutrition: '80 cal/wing, 6 wings',
      selectedAdditionalOption: { id: 'celery' },
      selectedSauce: { id: 'hot' },
      selectedSize: { id: 'six' },
    });
  });

  // The same celery now sits in a dip slot, so it is neither an additional option nor a selected
  // dip.
  it('are reopened without their dips, and without choices that have left the menu', () => {
    const slot = 'slot_ardelo_wings_dip_cup';
    const state = transformCartItemToWingBuilder(line('gone', slot), offer(slot));
    expect(state).toMatchObject({ nutrition: '', selectedAdditionalOption: null, selectedDips: [] });
    // With the variant 'gone' the product is still found, so size and sauce become the empty
    // choice. With no wings on offer the transform returns early, and selectedWings stays null.
    expect([state.selectedSize, state.selectedSauce]).toEqual([{}, {}]);
    const { selectedWings } = transformCartItemToWingBuilder(line('six-hot', slot), { dips: [], wings: [] });
    expect(selectedWings).toBeNull();
  });
});
