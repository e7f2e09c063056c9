/*
 * Checks the prices of products, wings and deals and the calorie texts of pizzas, wings and dips.
 * The fixtures are shared between the cases: the same size and crust give the base price of the
 * product tests, and the drink, wings and pizza become the steps of a deal. Changing a price here
 * therefore shifts the expected sums in several tests.
 */
import { computeNutrition } from './computeNutrition';
import { computeDipsNutrition, computeWingNutrition } from './computeWingNutrition';
import { computeDealPrice, computePizzaPrice, computeProductPrice, computeWingPrice } from './pricing';
import { aChoice, aVariantSlot, usd } from './smallMenu';
import type { KorvuVariantSlot } from '../model/korvuMenu';
import type { MenuModifier, MenuProduct } from '../model/menu';
import { aMenuProduct, aPizzaState, aWingsState } from '../ordering/smallCart';

/**
 * With the crust's 300 this makes the 1599 that the product tests start from.
 */
const size = aChoice('large', { optionTypeCode: 'option_pizza_size', price: 1299 });
const crustWith = (...upcharges: KorvuVariantSlot[]) =>
  aChoice('thin', { optionTypeCode: 'option_pizza_crust', price: 300, upcharges });

/**
 * The 999 of the first two ranges must not appear in any result. Eleven toppings add nothing, and
 * the price of the last range, 201, applies from the twelfth.
 */
const toppingSlot = aVariantSlot(
  'slot_pizza_toppings',
  {},
  {
    weightPriceRanges: [
      { rangeStart: 0, rangeEnd: 5, price: usd(999) },
      { rangeStart: 5, rangeEnd: 11, price: usd(999) },
      { rangeStart: 11, rangeEnd: null, price: usd(201) },
    ],
  },
);
const topping = (fields: Partial<MenuModifier> = {}) =>
  aChoice('olives', { slotCode: 'slot_pizza_toppings', ...fields });
const toppings = (count: number) => Array.from({ length: count }, () => topping());

describe('the price of a product', () => {
  // Portions and placements change the count: ten toppings and an extra one make 12, so one is
  // charged at 201. Eleven and a half make 11.5, which costs half of 201, or 100.5.
  it.each<[string, MenuModifier[], number]>([
    ['eleven toppings are included', toppings(11), 0],
    ['a twelfth is charged', toppings(12), 201],
    ['half a topping costs half', [...toppings(11), topping({ placement: 'LEFT' })], 100.5],
    ['an extra topping counts twice', [...toppings(10), topping({ portion: 'EXTRA' })], 201],
    ['a removed topping costs nothing', [...toppings(11), topping({ portion: 'NONE' })], 0],
  ])('%s', (_, chosen, added) => {
    expect(computeProductPrice([size, crustWith(toppingSlot), ...chosen])).toBe(1599 + added);
  });

  // The known slot gives 1599 + 245 = 1844. A null price and an unknown slot both leave the sum at
  // 1599.
  it.each<[string, string, number | null, number]>([
    ['adds the price of a weight', 'slot_pizza_cheese', 245, 245],
    ['adds nothing for an excluded weight', 'slot_pizza_cheese', null, 0],
    ['adds nothing for a slot that it does not know', 'slot_appetizer_topping', 245, 0],
  ])('%s', (_, slotCode, amount, added) => {
    const slot = aVariantSlot(slotCode, { cheese: { EXTRA: amount } });
    // The cheese comes before the crust whose upcharges price it, so the result must not depend on
    // the order of the choices.
    expect(
      computeProductPrice([aChoice('cheese', { slotCode, weightCode: 'EXTRA' }), size, crustWith(slot)]),
    ).toBe(1599 + added);
  });

  it('needs a size', () => {
    expect(() => computeProductPrice([crustWith()])).toThrow('size modifier was not provided');
  });
});

const drink = aMenuProduct('cola', {
  selectedOptions: [aChoice('only', { optionTypeCode: 'No Option', price: 199 })],
});

/**
 * The ranch costs 75 here and the dip's size costs 75 too, while the expected price of a dip is
 * 75. Counting both would show up as 150.
 */
const dipSlot = aVariantSlot('slot_appetizer_dip_cup', { ranch: { NONE: 75 } });
const dip = aMenuProduct('dip', {
  selectedOptions: [
    aChoice('single', { optionTypeCode: 'option_appetizer_size', price: 75, upcharges: [dipSlot] }),
    aChoice('ranch', { slotCode: dipSlot.slotCode, weightCode: 'NONE' }),
  ],
});

/**
 * The quantities 3 and 1 are there to show that they don't multiply the price. The last dip is a
 * bare choice without selected options.
 */
const wings = aWingsState({
  selectedSize: aChoice('six', { optionTypeCode: 'wing_size' }),
  selectedSauce: aChoice('hot', { optionTypeCode: 'wing_flavor', price: 999 }),
  selectedDips: [
    { ...dip, quantity: 3 },
    { ...dip, quantity: 1 },
    { ...aChoice('a dip of the wings'), quantity: 1 },
  ],
});

const pizza = aPizzaState({
  selectedSize: size,
  selectedCrust: crustWith(),
  selectedToppings: toppings(1),
});

it('charges each dip of the wings once, and nothing for a dip without options', () => {
  expect(computeWingPrice(wings)).toBe(999 + 2 * 75);
});

it('adds up the steps of a deal, pricing each by its kind', async () => {
  const stepSelections = { 2: drink, 0: pizza, 1: wings };
  // The wings are worth 999 + 150 = 1149 and the drink 199. The pizza is priced by its own
  // function, so this test checks the adding up and not the pizza's price.
  await expect(computeDealPrice({ stepSelections })).resolves.toBe(computePizzaPrice(pizza) + 1149 + 199);
  // The price is a promise, so the missing size has to arrive as a rejection and not as a direct
  // throw.
  await expect(computeDealPrice({ stepSelections: { 0: aMenuProduct('no size') } })).rejects.toThrow(
    'size modifier was not provided',
  );
});

describe('calories', () => {
  // Both entries have the same portion and differ in size. The 999 belongs to 'small' and would
  // stand out if the wrong variant were read for a large pizza.
  const nutrition = (calories: number, portion = 'REGULAR') => ({
    portion: 'REGULAR' as const,
    nutrition: [
      { calories: 999, portion, qualifiers: ['thin', 'small', 'v'] },
      { calories, portion, qualifiers: ['thin', 'large', 'v'] },
    ],
  });
  // The crust's id is a path, whereas the qualifiers name it only by the last segment, 'thin'.
  const crust = aChoice('stores/1/thin', { nutrition: [{ calories: 225, servings: '8', unit: 'Slice' }] });

  // A whole topping gives 225 + 45 = 270. Half of it gives 225 + 22.5 = 247.5, shown as 248. For
  // EXTRA there is no matching entry, so nothing is added.
  it.each<[string, MenuModifier[], string]>([
    ['nothing on it', [], '225 cal/slice, 8 slices'],
    ['a whole topping', [aChoice('a', nutrition(45))], '270 cal/slice, 8 slices'],
    [
      'half of it, rounded up',
      [aChoice('a', { ...nutrition(45), placement: 'LEFT' })],
      '248 cal/slice, 8 slices',
    ],
    [
      'a portion without calories',
      [aChoice('a', { ...nutrition(45), portion: 'EXTRA' })],
      '225 cal/slice, 8 slices',
    ],
  ])('of a pizza with %s', (_, chosen, text) => {
    expect(computeNutrition(aChoice('large'), crust, null, undefined, chosen)).toBe(text);
  });

  it('of cheese and sauce are added, but nothing is shown for a crust without calories', () => {
    const cheese = aChoice('cheese', nutrition(10));
    // The same cheese stands in for the sauce as well: 225 + 10 + 10 = 245.
    expect(computeNutrition(aChoice('large'), crust, cheese, cheese, [])).toBe('245 cal/slice, 8 slices');
    expect(computeNutrition(aChoice('large'), aChoice('thin'), cheese, cheese, [])).toBe('');
  });

  it('of wings and dips', () => {
    expect(computeWingNutrition(aChoice('hot', { nutrition: [{ calories: 80, servings: '6' }] }))).toBe(
      '80 cal/Wing, 6 Wings',
    );
    const dip = {
      id: 'ranch',
      imageURL: 'https://pictures/ranch',
      options: [
        {
          modifiers: [
            aChoice('s', { price: 75, nutrition: [{ calories: 210, unit: 'cup', name: 'Ranch' }] }),
          ],
        },
      ],
    } as Partial<MenuProduct> as MenuProduct;
    // The second dip has neither a picture nor options, so its texts are expected to be empty and
    // its numbers 0. Without a unit, the nutrition text ends after the slash.
    expect(computeDipsNutrition([dip, { ...dip, imageURL: undefined, options: [] }])).toEqual([
      { id: 'ranch', imageUrl: 'https://pictures/ranch', name: 'Ranch', nutrition: '210 cal/cup', price: 75 },
      { id: 'ranch', imageUrl: '', name: '', nutrition: '0 cal/', price: 0 },
    ]);
  });
});
