import type { ItemTypes, MenuModifier } from 'client-core';
import { calculatePizzaUpcharge } from './calculatePizzaUpcharge';
import { getFilteredSections } from './getFilteredSections';
import { getUpdateMode, type UpdateModeFlags } from './UpdateModes';

const flags = (text: string): UpdateModeFlags => ({
  isCartItem: text.includes('cart'),
  isDeal: text.includes('deal'),
  isSingleStepDeal: text.includes('single'),
  isSingleStepWingDeal: text.includes('wings'),
});

test.each([
  ['', 'addToCart'],
  ['deal', 'addToDeal'],
  ['wings', 'addDealToCart'],
  ['deal single', 'addDealToCart'],
  ['cart', 'updateCart'],
  ['cart deal', 'updateDeal'],
  ['cart wings', 'updateCart'],
  ['cart wings deal', 'updateDeal'],
  ['cart single', 'updateDealInCart'],
])('a builder opened with "%s" has the mode %s', (opened, mode) => {
  expect(getUpdateMode(flags(opened))).toBe(mode);
});

test('a melt lists its crust first, and its toppings are never locked', () => {
  const section = (componentId: string, ...ids: string[]) => ({
    componentId,
    data: ids.map((id) => ({ id })),
  });
  const sections = [
    section('size', 's'),
    section('crust', 'CLSS001P|BASE433PI', 'thin', 'thick'),
    section('topping', 't'),
    section('sauce'),
  ];
  const ids = (itemType: ItemTypes) =>
    Object.values(getFilteredSections(sections, itemType)).map((list) =>
      list.map(({ componentId, data }) => `${componentId} ${data.length}`),
    );
  expect(ids('MELT')).toEqual([['crust 2', 'topping 1', 'sauce 0'], ['size 1']]);
  expect(ids('PIZZA')).toEqual([
    ['crust 3', 'sauce 0'],
    ['size 1', 'topping 1'],
  ]);
});

const crust: Pick<MenuModifier, 'upcharge' | 'upcharges'> = {
  upcharge: 300,
  upcharges: [
    {
      slotCode: 'slot_pizza_toppings',
      minModifierWeight: 0,
      maxModifierWeight: 14,
      modifiers: [],
      weightPriceRanges: [
        { rangeStart: 0, rangeEnd: 11, price: { amount: 0, currencyCode: 'USD' } },
        { rangeStart: 11, rangeEnd: null, price: { amount: 200, currencyCode: 'USD' } },
      ],
    },
  ],
};
const whole = { placement: 'WHOLE' } as const;

test.each([
  [11, [], 400],
  [12, [], 600],
  [12, [{ placement: 'LEFT' } as const], 700],
  [12, [{ placement: 'RIGHT', portion: 'EXTRA' } as const], 900],
  [12, [{}], 600],
])('%i toppings and %j add %i cents to a deal', (count, more, cents) => {
  const toppings = [...Array<typeof whole>(count).fill(whole), ...more];
  expect(calculatePizzaUpcharge(crust, { price: 100 }, toppings)).toBe(cents);
});
