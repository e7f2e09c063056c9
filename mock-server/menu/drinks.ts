/*
 * Produces the drink rows of one store: still water first, then the bottles, then either two-liter
 * bottles or orange juice. `drinkRow` gives the common shape to all of them but the water, which
 * is written out because its price, tags and default variant are special. Which extra sizes a
 * bottle gets depends on the list it stands in and on `freshDrinks`.
 */
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import type { ProductRow, VariantRow } from './productRecords';
import { shortNutrition } from './productRecords';

/**
 * `code` follows PROD in the product code, and `calories` may be 0, which is a real value and not
 * a gap. `only` limits a drink to one store through `rowsOf`.
 */
type Drink = { code: string; name: string; text: string; calories: number; only?: MenuStore };

/** Bottles that the lineup also sells in packs of four. */
const bottles: Drink[] = [
  {
    code: '609RR',
    name: 'Rootbriar Root Beer',
    text: 'Vanilla, sassafras and a proper head of foam.',
    calories: 270,
  },
  { code: '397P', name: 'Pavola Cola', text: 'Crisp, cold cola.', calories: 250 },
  { code: '398DP', name: 'Diet Pavola', text: 'All the fizz, none of the sugar.', calories: 0 },
  { code: '399PZ', name: 'Pavola Zero Cherry', text: 'Black cherry cola without sugar.', calories: 0 },
  { code: '401ST', name: 'Sierlo Lemon-Lime', text: 'Clear, bright and very cold.', calories: 240 },
  { code: '402MD', name: 'Mountara Citrus', text: 'Loud citrus with a wink of caffeine.', calories: 290 },
  { code: '403DR', name: 'Doc Rowan', text: 'Dark cherry, spice and a secret or two.', calories: 250 },
  {
    code: '404AM',
    name: 'Amberley Orange',
    text: 'Sweet orange soda, as bright as it looks.',
    calories: 280,
  },
  { code: '405LM', name: 'Porchside Lemonade', text: 'Tart lemonade with real juice.', calories: 210 },
  {
    code: '406ST',
    name: 'Porchside Sweet Tea',
    text: 'Slow-brewed black tea, generously sweetened.',
    calories: 200,
  },
  { code: '407PB', name: 'Porchside Peach Tea', text: 'Black tea with ripe peach.', calories: 190 },
  { code: '408GA', name: 'Kaldera Ginger Ale', text: 'Dry ginger ale with a little bite.', calories: 180 },
];

/**
 * Kept apart from `bottles` because membership in that list is what adds the pack of four. Moving
 * a drink from one list to the other changes its variants.
 */
const otherBottles: Drink[] = [
  { code: '409SW', name: 'Pelline Sparkling Water', text: 'Fine bubbles, nothing else.', calories: 0 },
  { code: '410FP', name: 'Velocitra Fruit Punch', text: 'A sports drink for the couch.', calories: 140 },
  {
    code: '411CB',
    name: 'Halden Cold Brew',
    text: 'Cold brew coffee with a splash of cream.',
    calories: 120,
    only: '311016',
  },
];

/** Two-liter bottles, which only store 311016 sells. */
const softDrinks: Drink[] = [
  { code: '189P', name: 'Pavola Cola 2-Liter', text: 'Enough cola for the whole table.', calories: 100 },
  {
    code: '967RR',
    name: 'Rootbriar Root Beer 2-Liter',
    text: 'Root beer for floats and friends.',
    calories: 110,
  },
  { code: '190DP', name: 'Diet Pavola 2-Liter', text: 'Two liters of fizz without sugar.', calories: 0 },
  {
    code: '191ST',
    name: 'Sierlo Lemon-Lime 2-Liter',
    text: 'Lemon-lime for the whole table.',
    calories: 100,
  },
  { code: '192MD', name: 'Mountara Citrus 2-Liter', text: 'Two loud liters of citrus.', calories: 110 },
];

/** Drinks made in the store, which also come in a cup. */
const freshDrinks = ['405LM', '406ST', '407PB'];

/**
 * `bottles.includes(drink)` compares object identity. It works because `rowsOf` filters and passes
 * on the same objects; with copied rows, the packs of four would vanish without an error.
 * Lemonade, 405LM, is in both lists and gets three variants, at 249, 219 and 700 cents, while
 * 410FP gets just the one at 249. The last branch treats a store other than 311016 as 317022, so a
 * third store would get the orange juice.
 */
export const drinkRows = (store: MenuStore): ProductRow[] => [
  {
    code: 'CLSS032CB|PROD195PR',
    name: 'Pelline Still Water',
    options: ['option_carryout_drinks_size'],
    variants: [
      {
        size: 'SIZE105B',
        price: store === '311016' ? 200 : 199,
        nutrition: shortNutrition(0, '1', 'Bottle', 'Bottle'),
      },
    ],
    description: 'Still spring water, ice cold.',
    regulatoryTags: ['CLSS032CB'],
    defaultVariant: null,
  },
  ...rowsOf(store, [...bottles, ...otherBottles]).map((drink) =>
    drinkRow('CLSS032CB', 'option_carryout_drinks_size', drink, [
      { size: 'SIZE105B', price: 249 },
      ...(freshDrinks.includes(drink.code) ? [{ size: 'SIZE210RG', price: 219 }] : []),
      ...(bottles.includes(drink) ? [{ size: 'SIZE111FP', price: 700, soldAs: 'dealZestors' as const }] : []),
    ]),
  ),
  ...(store === '311016'
    ? softDrinks.map((drink) =>
        drinkRow('CLSS030B', 'option_soft_drinks_size', drink, [{ size: 'SIZE117TL', price: 399 }]),
      )
    : [
        drinkRow(
          'CLSS033NT',
          'option_no_tax_beverages_size',
          {
            code: '351OJ',
            name: 'Orchard Row Orange Juice',
            text: 'Pressed oranges, no sugar added.',
            calories: 110,
          },
          [{ size: 'SIZE117TL', price: 549 }],
        ),
      ]),
];

/**
 * Being a function declaration, it is hoisted and can be used above. The caller supplies sizes and
 * prices, and this adds the nutrition to them, so a variant passed in needs none.
 */
function drinkRow(itemClass: string, option: string, drink: Drink, variants: VariantRow[]): ProductRow {
  // The size decides the first count in the nutrition: '8' for SIZE117TL, which the two-liter
  // bottles and the orange juice have, and '1' for the others, including the pack of four.
  return {
    code: `${itemClass}|PROD${drink.code}`,
    name: drink.name,
    options: [option],
    variants: variants.map((variant) => ({
      ...variant,
      nutrition: shortNutrition(drink.calories, variant.size === 'SIZE117TL' ? '8' : '1', 'Bottle', 'Bottle'),
    })),
    description: drink.text,
    regulatoryTags: [],
  };
}
