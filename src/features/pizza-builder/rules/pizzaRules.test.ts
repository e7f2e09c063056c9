/*
 * Checks the rules behind the pizza builder with small invented menus: the order of crusts,
 * toppings and sauces, the crust after a change of size, topping counts, deal upcharges and texts.
 * Most tests build their records with one helper and compare names joined into a string, so one
 * line shows both content and order. The sauce tests also replace the feature-flag functions,
 * because the hidden sauces come from there.
 */
import type { MenuModifier, ModifierGroup, Portion } from 'client-core';
import {
  getCrustUpchargeAmount,
  getRecipeUpchargeAmount,
  getSizeUpchargeAmount,
} from '#/features/builder-parts/dealUpcharges';
import { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { findCrustForNewSize, getCrustsForSize } from './pizzaCrusts';
import { transformPizzaBuilderToSections, transformSauces, transformToppings } from './pizzaSections';
import { getHeaderDescription, getPizzaHeaderTitle } from './pizzaTexts';
import { getRealNumberOfToppings, isMaxAllowedToppingsWithinFreePriceRange } from './toppingLimit';

/**
 * The name doubles as the id, and every choice has the same display order unless told otherwise.
 * The given fields are spread last, so they can replace any default, even the id.
 */
const choice = (name: string, fields: Partial<MenuModifier> = {}): MenuModifier => ({
  id: name,
  name,
  displayOrder: 0,
  type: 'MODIFIER',
  ...fields,
});
/**
 * A null list gives undefined instead of an empty string, so the two cannot be confused in an
 * expectation.
 */
const names = (choices: MenuModifier[] | null) => choices?.map(({ name }) => name).join(' ');
const soldOut = { outOfStock: true };

test('a size lists its crusts in stock, then sold-out ones, then those that only the large size has', () => {
  // The sold-out crust stands first and the one with the higher display order before the lower, so
  // returning the list unsorted would fail.
  const medium = choice('Medium', {
    modifiers: [choice('stuffed', soldOut), choice('pan', { displayOrder: 2 }), choice('thin')],
  });
  // The capitals check that the large size is found whatever the case of its name. Its thin crust
  // also exists in medium and must not appear twice.
  const large = choice('LARGE', {
    modifiers: [choice('thin'), choice('old', soldOut), choice('new', { displayOrder: 9 })],
  });
  // Medium gives thin (0), pan (2) and the sold-out stuffed. Large then adds new before old: being
  // in stock outweighs the higher display order of 9.
  expect(names(getCrustsForSize([medium, large], medium))).toBe('thin pan stuffed new old');
  // With no large size the first one becomes the reference. That is medium itself here, so it has
  // nothing to add.
  expect(names(getCrustsForSize([medium, choice('Small')], medium))).toBe('thin pan stuffed');
  expect(getCrustsForSize([medium, large], null)).toBeNull();
  // Crusts that are null still give all five sections, each with an empty list.
  expect(transformPizzaBuilderToSections({ crusts: null }).map(({ data }) => data)).toEqual([
    [],
    [],
    [],
    [],
    [],
  ]);
});

// In turn: the same crust is kept, a sold-out one gives way to the first in stock, a size with
// nothing in stock gives none, and without an earlier crust none is selected.
test.each([
  ['thin', [choice('pan'), choice('thin')], 'thin'],
  ['thin', [choice('pan', soldOut), choice('thin', soldOut), choice('stuffed')], 'stuffed'],
  ['thin', [choice('thin', soldOut)], undefined],
  [undefined, [choice('thin')], undefined],
])(
  'after choosing %s crust, a new size selects a crust that it has in stock',
  (crust, modifiers, expected) => {
    // The list of sizes may be empty, because the function merely checks that there is one.
    const size = { modifiers };
    expect(findCrustForNewSize(size, crust ? choice(crust) : null, [])?.name).toBe(expected);
  },
);

test('the toppings of all groups are in one list, with sold-out ones last', () => {
  const groups = [
    choice('Meats', { modifiers: [choice('ham', soldOut), choice('beef')] }),
    choice('Veggies', { modifiers: [choice('corn')] }),
  ];
  // Ham comes first in the first group, yet ends up behind the corn of the second: the groups are
  // merged before sorting by stock.
  expect(names(transformToppings(groups))).toBe('beef corn ham');
});

describe('sauces', () => {
  // Each sauce wraps one amount with the same id and name. Sauce "a" is the selected one, and
  // "Green " ends in a space on purpose.
  const sauce = (id: string, name: string, fields: Partial<MenuModifier> = {}) =>
    choice(name, { ...fields, id, modifiers: [choice(name, { id, selected: id === 'a', ...fields })] });
  const sauces = [sauce('a', 'Red'), sauce('b', 'White', soldOut), sauce('c', 'Green '), sauce('d', 'Pesto')];

  // The flag may name sauces by id or by name, and "Green" matches despite the trailing space. The
  // selected Red stays even when it is listed, and a value that is not a list hides nothing. The
  // double space in the expected text comes from "Green ". White is sold out and moves behind
  // Pesto, but "No Sauce" still comes last.
  test.each<[unknown, string]>([
    [['b', 'Green', 'd'], 'Red No Sauce'],
    [['a', 'Red'], 'Red Green  Pesto White No Sauce'],
    ['Green', 'Red Green  Pesto White No Sauce'],
  ])('hidden by the flag %j leave "%s"', (data, expected) => {
    jest.spyOn(getOptimizelyInstance, 'isFeatureEnabled').mockReturnValue(true);
    jest.spyOn(getOptimizelyInstance, 'getFeatureVariableJSON').mockReturnValue({ data });
    expect(names(transformSauces(sauces))).toBe(expected);
  });
});

const topping = (id: string, portion: Portion = 'REGULAR') => ({ id, portion });

test.each([
  ['another one', topping('d'), 5],
  ['more of one', topping('a', 'EXTRA'), 5],
  ['less of the extra one', topping('c'), 4],
  ['one moved to a side', topping('b'), 4],
])('with three toppings, one of them extra, %s gives a count of %s', (_, changed, count) => {
  // An extra topping counts twice, so the start is 1 + 1 + 2 = 4. A new topping or an increase to
  // extra makes 5. Reducing the extra one leaves 4, so the count does not go down for a smaller
  // amount.
  const selected = [topping('a'), topping('b'), topping('c', 'EXTRA')];
  expect(getRealNumberOfToppings(selected, changed)).toBe(count);
});

test('sizes and crusts of a deal show the difference to the cheapest ones of the recipe', () => {
  // The crust "m-old" gets no upcharge and must not count as free; otherwise the lowest amount of
  // the recipe would be 0 instead of 100.
  const crust = (variantCode: string, upcharge?: number) => choice(variantCode, { variantCode, upcharge });
  const medium = choice('Medium', { modifiers: [crust('m-thin', 100), crust('m-pan', 250), crust('m-old')] });
  const large = choice('Large', { modifiers: [crust('l-thin', 300), crust('l-pan', 500)] });
  const options = [{ id: 'option_pizza_SIZE', modifiers: [medium, large] }] as ModifierGroup[];

  expect(getRecipeUpchargeAmount(options)).toBe(100);
  // Each size is measured by its cheapest crust against the cheapest of the recipe: 100 - 100 = 0
  // for medium and 300 - 100 = 200 for large.
  expect([medium, large].map((size) => getSizeUpchargeAmount(size, options))).toEqual([0, 200]);
  // A crust is compared with the cheapest of its own size: 500 - 300 = 200. One that belongs to no
  // size is compared with the recipe instead: 500 - 100 = 400.
  expect(getCrustUpchargeAmount(crust('l-pan', 500), options)).toBe(200);
  expect(getCrustUpchargeAmount(crust('unknown', 500), options)).toBe(400);
  // Without options there is nothing to subtract, so the size's full 300 remains.
  expect(getSizeUpchargeAmount(large, [])).toBe(300);
});

// The end of the free range is inclusive, as 11 free of 11 allowed shows, and null means that it
// has no end. An undefined maximum gives false.
test.each([
  [11, 11, true],
  [null, 10, true],
  [6, 11, false],
  [6, undefined, false],
])('%s toppings are free and %s allowed: all are included is %s', (rangeEnd, maxAllowed, expected) => {
  const free = { rangeStart: 0, rangeEnd, price: { amount: 0, currencyCode: 'USD' } } as const;
  const slotPriceRanges = { slot_pizza_toppings: [free] };
  expect(isMaxAllowedToppingsWithinFreePriceRange({ maxAllowed, slotPriceRanges })).toBe(expected);
  // Without a price range for toppings the answer is false, whatever the maximum.
  expect(isMaxAllowedToppingsWithinFreePriceRange({ maxAllowed, slotPriceRanges: {} })).toBe(false);
});

test('texts of the header and the button', () => {
  // The step's name contains an HTML entity, which the title must show as a plain "&".
  const deal = { dealBuilderName: 'Deal', dealStepName: 'Pizza &amp; more', pizzaBuilderName: 'Tollan' };
  expect(getPizzaHeaderTitle({ ...deal, isSingleStepDeal: true })).toBe('Deal');
  expect(getPizzaHeaderTitle({ ...deal, isSingleStepDeal: false })).toBe('Pizza & more');
  const selectedToppings = [
    choice('Ham', { placement: 'LEFT', portion: 'REGULAR' }),
    choice('Corn', { placement: 'WHOLE', portion: 'EXTRA' }),
  ];
  // A whole placement and a regular portion are left out of the text, so just "(Left)" and "Extra"
  // appear.
  expect(getHeaderDescription({ selectedCheese: choice('Light Cheese'), selectedToppings })).toBe(
    'Light Cheese, Ham (Left), Extra Corn',
  );
  // The price is in cents, so 150 becomes $1.50. A price of 0, or true as the fourth argument,
  // leaves the text as it is.
  expect(prependPriceToText(150, 'Add', true)).toBe('+$1.50 - Add');
  expect([prependPriceToText(0, 'Add', true), prependPriceToText(150, 'Add', true, true)]).toEqual([
    'Add',
    'Add',
  ]);
});
