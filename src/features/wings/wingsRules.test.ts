/*
 * Checks the wings rules on small hand-made menus, without a screen or a server. The helpers build
 * choices, sizes, wings and a builder state with sensible defaults, and each case overrides just
 * what it is about. They cover the default selections, the sections, the shown price and the
 * number taken from a size's name.
 */
import type { MenuModifier, MenuProduct, SelectedDip, WingBuilderState } from 'client-core';
import type { RootState } from '#/state/rootState';
import wingBuilderSelectors from './wingBuilderSelectors';
import { transformWingBuilderToSections } from './wingSections';
import {
  removeTextOutsideOfNumberFromWingSizeName,
  transformWingsBuilderSliceToUpdateDefaultSelections,
} from './wingSizes';

/**
 * The id equals the name, so tests can match choices by either. Fields in "more" come last and
 * replace the defaults.
 */
const choice = (name: string, more: Partial<MenuModifier> = {}): MenuModifier => ({
  id: name,
  name,
  displayOrder: 0,
  type: 'MODIFIER',
  ...more,
});
/** A sauce in brackets is sold out. */
const size = (name: string, sauces: string, more: Partial<MenuModifier> = {}): MenuModifier =>
  choice(name, {
    ...more,
    type: 'SIZE',
    modifiers: sauces
      .split(' ')
      .map((sauce) => choice(sauce.replace(/[()]/g, ''), { outOfStock: sauce.startsWith('(') })),
  });
/**
 * The first size is the preselected one, which makes it the usual size in the tests of defaults
 * below.
 */
const wings = (sizes: MenuModifier[], more: Partial<MenuProduct> = {}): MenuProduct => ({
  id: 'w',
  qoId: 'w',
  name: '8 Piece Boneless Wings',
  displayOrder: 0,
  type: 'WINGS',
  outOfStock: false,
  options: [
    {
      id: 'wing_size',
      name: '',
      displayOrder: 0,
      type: 'GROUP',
      optionTypeCode: 'wing_size',
      modifiers: sizes,
    },
  ],
  selectedOptions: sizes.slice(0, 1),
  ...more,
});

// Each case gives the sizes and what the wings should start with, as size and sauce. In the third,
// the usual size 8 has no sauce left, so the start moves on to "16 hot".
test.each([
  ['the usual size with its first sauce', [size('8', 'hot mild'), size('16', 'hot')], '8 hot'],
  ['its first sauce in stock', [size('8', '(hot) mild')], '8 mild'],
  [
    'the next size, where all sauces of the usual one are gone',
    [size('8', '(hot) (mild)'), size('16', 'hot')],
    '16 hot',
  ],
  ['nothing, and count as sold out', [size('8', '(hot)')], 'sold out'],
])('wings start with %s', (_name, sizes, expected) => {
  const builder = transformWingsBuilderSliceToUpdateDefaultSelections({ wings: [wings(sizes)], dips: [] });
  const [started] = builder.wings;
  const names = started?.selectedOptions.map(({ name }) => name).join(' ');
  // Wings that are sold out have no selected options, so their flag is checked in place of the
  // names.
  expect(started?.outOfStock ? 'sold out' : names).toBe(expected);
});

/**
 * A builder with nothing chosen, one order and a price of 900 cents, which is the base of all the
 * price cases.
 */
const state = (more: Partial<WingBuilderState>): WingBuilderState => ({
  builder: { wings: [], dips: [] },
  wings: [],
  dips: [],
  dipsNutrition: [],
  selectedWings: null,
  selectedSize: null,
  selectedSauce: null,
  selectedAdditionalOption: null,
  selectedDips: [],
  nutrition: '',
  price: 900,
  quantity: 1,
  isCartLoading: false,
  isPriceLoading: false,
  type: 'WINGS',
  ...more,
});

const slotCode = 'slot_appetizer_dip_cup';

test('wings offer sizes and available sauces, or else the included dips', () => {
  const eight = size('8 Piece', '(hot) mild');
  // Shortens each section to its component and the names of its choices, so that order and content
  // can be compared at once.
  const sections = (selectedWings: MenuProduct) =>
    transformWingBuilderToSections(state({ selectedWings, selectedSize: eight })).map(
      ({ componentId, data }) => `${componentId}: ${data.map(({ name }) => name).join()}`,
    );
  // The 16 piece is missing because its one sauce is sold out. Within the chosen size the sold-out
  // sauce is kept, but moves behind "mild".
  expect(sections(wings([eight, size('16 Piece', '(hot)')]))).toEqual(['count: 8 Piece', 'sauce: mild,hot']);

  const cups = [choice('ranch'), choice('CLSS070A|TOPP957XI')];
  const group = {
    id: slotCode,
    slotCode,
    name: '',
    displayOrder: 0,
    type: 'GROUP',
    modifiers: cups,
  } as const;
  // These wings have no size option, so the count is empty, and the second cup is dropped because
  // its id is on the list of excluded dips.
  expect(sections(wings([], { options: [group] }))).toEqual(['count: ', 'dip: ranch']);
});

/**
 * A dip with its own price, which is charged for every cup: 900 + 3 × 100 = 1200.
 */
const dip = (price: number, quantity: number): SelectedDip => ({ ...choice('dip'), price, quantity });
/**
 * This cup has no price, so its cost has to come from the size. The slot code links it to the
 * upcharge below.
 */
const cup: SelectedDip = { ...choice('ranch', { slotCode }), quantity: 2 };
/**
 * Charges 75 for each ranch cup in the dip slot. Two cups make 150, so the wings come to 1050.
 */
const sizeWithCups = size('8 Piece', 'hot', {
  optionTypeCode: 'wing_size',
  upcharges: [
    {
      slotCode,
      minModifierWeight: 0,
      maxModifierWeight: 2,
      modifiers: [
        {
          modifierCode: 'ranch',
          weights: [{ modifierWeightCode: 'NONE', price: { amount: 75, currencyCode: 'USD' } }],
        },
      ],
      weightPriceRanges: [],
    },
  ],
});
const dealOf = (price: number) => ({ builder: { price } });

// Each case lists the changes to the builder's state, the deal's price, the two flags for a deal
// and for a deal of wings alone, and the expected cents. A quantity of 2 doubles the whole sum: 2
// × 900 = 1800.
test.each([
  ['wings', {}, 0, [false, false], 900],
  ['two orders in the cart', { quantity: 2 }, 0, [false, false], 1800],
  ['wings with three cups of a dip', { selectedDips: [dip(100, 3)] }, 0, [false, false], 1200],
  [
    'wings whose size has a price for its dip cups',
    { selectedSize: sizeWithCups, selectedDips: [cup] },
    0,
    [false, false],
    1050,
  ],
  // The builder's price includes one cup of each dip that is a product.
  [
    'wings with two dips that are products',
    { selectedDips: [{ ...wings([]), price: 99, quantity: 2 }] },
    0,
    [false, false],
    999,
  ],
  ['a step of a deal', {}, 1299, [true, false], undefined],
  ['a deal of wings alone', {}, 1299, [true, true], 1299],
])('the price shown for %s', (_name, more, dealPrice, [isDeal, isWholeDeal], expected) => {
  // The cast allows a root state with just the two slices that the price selector reads.
  const root = { wingBuilder: state(more), dealBuilder: dealOf(dealPrice) } as RootState;
  expect(wingBuilderSelectors.calculatedPriceSelector(root, Boolean(isDeal), Boolean(isWholeDeal))).toBe(
    expected,
  );
});

// Digits count only at the start of the name; a name without them, or no name, gives an empty
// text.
test.each([
  ['8 Piece', '8'],
  ['120 Piece', '120'],
  ['Large', ''],
  [undefined, ''],
])('the size %s counts "%s"', (name, count) =>
  expect(removeTextOutsideOfNumberFromWingSizeName(name)).toBe(count),
);
