/*
 * Turns a small table of desserts into product rows for one store. `dessertRows` filters the table
 * by store, looks up how each dessert is divided, adds a second variant for a few of them and
 * gives one product a slot for icing. Cinnamon sticks have another item class and option type, so
 * they are written out as a finished row at the end. The side tables are keyed by the dessert's
 * part, which must match in all of them.
 */
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import type { ProductRow, VariantRow } from './productRecords';
import { preselected, priced, shortNutrition, slotEntry } from './productRecords';

type Dessert = {
  /**
   * Becomes the end of the product code, so '830CB' gives `CLSS080D|PROD830CB`. The same string is
   * the key in `dessertPieces` and `lineupDesserts`.
   */
  part: string;
  name: string;
  /**
   * In cents, for the SIZE185O variant. The lineup variant has its own fixed price.
   */
  price: number;
  text: string;
  /**
   * Handed on unchanged next to the number of pieces; no multiplication happens here.
   */
  calories: number;
  only?: MenuStore;
};

const desserts: Dessert[] = [
  {
    part: '830CB',
    name: 'Double Chocolate Brownie',
    price: 799,
    text: 'Nine fudgy squares with dark chocolate chunks, served warm.',
    calories: 210,
  },
  {
    part: '800CC',
    name: 'Chocolate Chip Cookie',
    price: 799,
    text: 'One cookie as wide as a pizza, cut into eight, gooey in the middle.',
    calories: 190,
  },
  {
    part: '801CN',
    name: 'Chocolate Chip Cookie with Walnuts',
    price: 849,
    text: 'The same giant cookie, with toasted walnuts.',
    calories: 200,
  },
  {
    part: '812NC',
    name: 'New York Cheesecake',
    price: 649,
    text: 'Two tall slices on a graham cracker crust.',
    calories: 390,
  },
  {
    part: '815AP',
    name: 'Apple Crumble Pizza',
    price: 749,
    text: 'Cinnamon apples and butter crumble on a thin crust, iced in zigzags.',
    calories: 180,
  },
  {
    part: '818TM',
    name: 'Tiramisu',
    price: 699,
    text: 'Espresso-soaked ladyfingers and mascarpone, layered in a cup.',
    calories: 360,
  },
  {
    part: '821LC',
    name: 'Molten Lava Cakes',
    price: 749,
    text: 'Two little chocolate cakes with a liquid center.',
    calories: 350,
  },
  {
    part: '053CX',
    name: 'Mini Cinnamon Rolls',
    price: 749,
    text: 'Ten bite-size cinnamon rolls with a cup of warm vanilla icing.',
    calories: 80,
    only: '317022',
  },
];

/**
 * A dessert without an entry counts as 8 slices. The plural is made by adding an "s" to the second
 * word, so a word with an irregular plural wouldn't work here.
 */
const dessertPieces: Record<string, [pieces: string, piece: string]> = {
  '830CB': ['9', 'square'],
  '053CX': ['10', 'roll'],
  '812NC': ['2', 'slice'],
  '818TM': ['1', 'cup'],
  '821LC': ['2', 'cake'],
};
/**
 * These parts get a second variant, SIZE186DZ for 700 cents.
 */
const lineupDesserts = ['830CB', '800CC', '815AP'];

export const dessertRows = (store: MenuStore): ProductRow[] => [
  ...rowsOf(store, desserts).map(({ part, name, price, text, calories }): ProductRow => {
    // The fallback is needed at run time even though the record's type promises a value for any
    // string: '800CC' has no entry and becomes 8 slices.
    const [pieces, piece] = dessertPieces[part] ?? ['8', 'slice'];
    const variants: VariantRow[] = [
      { size: 'SIZE185O', price },
      ...(lineupDesserts.includes(part)
        ? [{ size: 'SIZE186DZ', price: 700, soldAs: 'dealZestors' as const }]
        : []),
    ];
    // The slot and its default must name the same modifier and weight, since the test rejects a
    // default that the variant's slots don't offer. For other desserts the empty object adds no
    // fields when it is spread.
    const icing =
      part === '053CX'
        ? {
            slots: [slotEntry('slot_dessert_dip_cup', [0, 1], [priced('CLSS080D|TOPP538EI', 'NONE', 0)])],
            defaults: [preselected('slot_dessert_dip_cup', 'CLSS080D|TOPP538EI', 'NONE')],
          }
        : {};
    return {
      code: `CLSS080D|PROD${part}`,
      name,
      options: ['dessert_size'],
      variants: variants.map((variant) => ({
        ...variant,
        ...icing,
        nutrition: shortNutrition(calories, pieces, piece, `${piece}s`),
      })),
      description: text,
    };
  }),
  {
    code: 'CLSS070A|PROD745CS',
    name: 'Cinnamon Sticks',
    options: ['option_appetizer_size'],
    variants: [{ size: 'SIZE185O', price: 649, nutrition: shortNutrition(80, '10', 'stick', 'sticks') }],
    description: 'Warm dough sticks in cinnamon sugar with vanilla icing for dunking.',
    pictures: 'partners',
  },
];
