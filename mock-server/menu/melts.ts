/*
 * Expands a table of melts into product rows when the module loads, the same rows for both stores.
 * Each melt starts with three variants, loses the lineup one unless it is listed for it, and goes
 * through `filled`, which adds slots, preselected ingredients and nutrition.
 */
import type { ProductRow, VariantRow } from './productRecords';
import { includedUnits, longNutrition, preselected, slotEntry } from './productRecords';

/**
 * Also the prefix of the sauce, seasoning and topping codes, so that these belong to the same
 * class as the melt.
 */
const meltClass = 'CLSS001P';

/**
 * Toppings are separated by single spaces. An empty sauce adds no default, but an empty toppings
 * string would split into one empty code and give a broken modifier.
 */
const melts: [part: string, name: string, sauce: string, toppings: string, text: string][] = [
  [
    '230MV',
    'Meat Zestor’s® Melt',
    '',
    '012P 025IS 026BN',
    'Pepperoni, Italian sausage and bacon folded into a crisp crust with molten mozzarella.',
  ],
  [
    '231PP',
    'Pepperoni Melt',
    '',
    '012P 031PP',
    'Two kinds of pepperoni and twice the crunch. Marinara on the side.',
  ],
  [
    '232CB',
    'Chicken Bacon Parmesan Melt',
    '726GL',
    '252K 026BN',
    'Grilled chicken and bacon in creamy garlic parmesan sauce.',
  ],
  [
    '233BQ',
    'Smokehouse Barbecue Melt',
    '724BS',
    '252K 064CO',
    'Grilled chicken, caramelized onions and smoky barbecue sauce.',
  ],
  [
    '234PS',
    'Philly Steak Melt',
    '726GL',
    '052CS 064CO 018GP',
    'Steak, peppers and onions, sealed in cheese.',
  ],
  [
    '235GV',
    'Garden Melt',
    '',
    '267GM 065RP 019O',
    'Garlic mushrooms, roasted red peppers and onions under a blanket of mozzarella.',
  ],
];

const lineupMelts = ['230MV', '231PP'];

/**
 * Runs on import, which works because `filled` is a hoisted function declaration; a `const` arrow
 * function below this line would not exist yet. 231PP keeps three variants and 232CB two.
 */
export const meltRows: ProductRow[] = melts.map(([part, name, sauce, toppings, description]) => ({
  code: `${meltClass}|PROD${part}`,
  name,
  options: ['option_pizza_melt_base', 'option_pizza_melt_size'],
  variants: [
    { size: 'SIZE961ML', other: 'BASE434TM', price: 899 },
    { size: 'SIZE964MH', other: 'BASE433PI', price: 749, soldAs: 'bundlesOnly' as const },
    { size: 'SIZE962HF', other: 'BASE434TM', price: 700, soldAs: 'dealZestors' as const },
  ]
    .filter(({ soldAs }) => soldAs !== 'dealZestors' || lineupMelts.includes(part))
    .map((variant) => filled(variant, sauce, toppings.split(' '))),
  description,
  pictures: 'all',
}));

function filled(variant: VariantRow, sauce: string, toppings: string[]): VariantRow {
  // Shared by the slot and its default, which have to agree.
  const sauceSlot = 'slot_pizza_melt_sauce';
  // For '012P 031PP' the topping slot gets `includedUnits(2, 100)` and two defaults follow, one
  // per code.
  return {
    ...variant,
    slots: [
      slotEntry('slot_pizza_toppings', [0, 5], [], includedUnits(toppings.length, 100)),
      slotEntry(sauceSlot, [0, 1]),
      slotEntry('slot_pizza_melt_seasoning', [0, 1]),
      slotEntry('slot_pizza_melt_cheese', [1, 1]),
    ],
    defaults: [
      ...(sauce ? [preselected(sauceSlot, `${meltClass}|TOPP${sauce}`)] : []),
      preselected('slot_pizza_melt_cheese', 'modifier_pizza_cheese'),
      preselected('slot_pizza_melt_seasoning', `${meltClass}|TOPP9381B`, 'NONE'),
      ...toppings.map((topping) => preselected('slot_pizza_toppings', `${meltClass}|TOPP${topping}`)),
    ],
    nutrition: longNutrition(220, variant.size === 'SIZE962HF' ? '2' : '4', 'slice'),
  };
}
