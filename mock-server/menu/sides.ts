/*
 * Produces the product rows for sides and dips. Simple sides and dip cups are kept as short tables
 * and mapped to rows, while products with a slot or a single deal-only size are written out in
 * full. `sideRows` joins them into one list in a fixed order. It needs the store because the
 * choices in the "Dips" product are read from the slot data, which differs between stores. The
 * rows are still compact: prices are plain cents and codes are only partly assembled, ready for
 * `buildProduct` to expand.
 */
import type { MenuStore } from './menuStore';
import type { ProductRow } from './productRecords';
import { longNutrition, preselected, priced, shortNutrition, slotEntry } from './productRecords';
import { modifiersOfSlot } from './slots';

/**
 * Shared by the products and by the modifiers in their slots, such as "CLSS070A|TOPP952RN". The
 * slots for appetizers name the same class, and the codes have to agree.
 */
const sideClass = 'CLSS070A';
/**
 * One object for all sides in the lineup, so they share the price of $7.00 whatever they cost
 * alone: the knots go up from $5.99 and the tenders down from $8.99. `as const` keeps `soldAs` a
 * literal, which the row type requires.
 */
const lineupVariant = { size: 'SIZE186DZ', price: 700, soldAs: 'dealZestors' } as const;

type Side = {
  /**
   * Becomes part of the product code and of each variant code, so it must differ from the other
   * sides, from the dip cups and from the rows written out in `sideRows`.
   */
  part: string;
  name: string;
  /**
   * The price in cents of the regular size, SIZE185O. It has no effect on the lineup variant.
   */
  price: number;
  text: string;
  /**
   * Calories are for one piece and aren't multiplied by the number of pieces. The last value is
   * singular, and the plural is made by adding an "s", so [140, '8', 'stick'] gives "stick" and
   * "sticks". A word with an irregular plural would come out wrong.
   */
  calories: [perPiece: number, pieces: string, piece: string];
  /**
   * Adds a second variant after the regular one. The regular size stays first and so remains the
   * default.
   */
  inLineup?: true;
};

const sides: Side[] = [
  {
    part: '525BS',
    name: 'Garlic Breadsticks',
    price: 649,
    text: 'Eight soft breadsticks brushed with garlic butter, with marinara for dipping.',
    calories: [140, '8', 'stick'],
    inLineup: true,
  },
  {
    part: '843RG',
    name: 'Roasted Garlic Knots',
    price: 599,
    text: 'Tied by hand, soaked in roasted garlic butter and dusted with parmesan.',
    calories: [110, '8', 'knot'],
    inLineup: true,
  },
  {
    part: '717PR',
    name: 'Pepperoni Rolls',
    price: 749,
    text: 'Pepperoni and mozzarella rolled in pizza dough and baked golden.',
    calories: [160, '6', 'roll'],
    inLineup: true,
  },
  {
    part: '716RD',
    name: 'Ranch Dough Dippers',
    price: 549,
    text: 'Bite-size puffs of dough tossed in ranch seasoning.',
    calories: [45, '16', 'bite'],
  },
  {
    part: '394GB',
    name: 'Garlic Bread',
    price: 549,
    text: 'Crusty bread, real butter and more garlic than is polite.',
    calories: [170, '4', 'slice'],
  },
  {
    part: '395CB',
    name: 'Cheesy Garlic Bread',
    price: 649,
    text: 'Our garlic bread under a layer of bubbling mozzarella.',
    calories: [210, '4', 'slice'],
  },
  {
    part: '554GD',
    name: 'Garlic Bread with Marinara',
    price: 629,
    text: 'Garlic bread with a warm cup of marinara.',
    calories: [170, '4', 'slice'],
  },
  {
    part: '555CD',
    name: 'Cheesy Garlic Bread with Marinara',
    price: 729,
    text: 'Cheesy garlic bread with a warm cup of marinara.',
    calories: [210, '4', 'slice'],
  },
  {
    part: '528MZ',
    name: 'Mozzarella Fingers',
    price: 799,
    text: 'Breaded mozzarella that stretches as far as your arm does.',
    calories: [90, '8', 'piece'],
  },
  {
    part: '530JP',
    name: 'Jalapeño Poppers',
    price: 749,
    text: 'Jalapeños filled with cream cheese, breaded and fried crisp.',
    calories: [80, '8', 'popper'],
  },
  {
    part: '532OR',
    name: 'Beer-Battered Onion Rings',
    price: 599,
    text: 'Thick-cut sweet onions in a light, shattering batter.',
    calories: [60, '10', 'ring'],
  },
  {
    part: '534TT',
    name: 'Loaded Potato Tots',
    price: 699,
    text: 'Crispy tots with cheddar, bacon and green onions.',
    calories: [310, '2', 'serving'],
  },
  {
    part: '536CT',
    name: 'Crispy Chicken Tenders',
    price: 899,
    text: 'Five hand-breaded chicken tenders with a dip of honey mustard.',
    calories: [130, '5', 'tender'],
    inLineup: true,
  },
  {
    part: '538MC',
    name: 'Mac & Cheese Bites',
    price: 699,
    text: 'Creamy macaroni and cheddar in a crunchy crumb.',
    calories: [70, '10', 'bite'],
  },
  {
    part: '540CS',
    name: 'Caesar Side Salad',
    price: 599,
    text: 'Romaine, parmesan and croutons baked from our own dough.',
    calories: [190, '1', 'bowl'],
  },
];

/** Dip cups for deals. Only the marinara is also on the menu. */
const dipCups: [part: string, name: string, calories: number, text: string][] = [
  ['871AN', 'Marinara Dipping Cup', 60, 'Our pizza sauce, warmed up for dunking crusts and breadsticks.'],
  ['872RN', 'Ranch Dipping Cup', 200, 'Buttermilk and herbs.'],
  ['873BC', 'Blue Cheese Dipping Cup', 230, 'Cool and tangy, with real crumbles.'],
  ['874GB', 'Garlic Butter Dipping Cup', 240, 'Melted butter, garlic and parsley.'],
  ['875HB', 'Honey Barbecue Dipping Cup', 70, 'Sticky, smoky and sweet.'],
  ['876BM', 'Buffalo Dipping Cup', 15, 'Tangy cayenne with a friendly kick.'],
  ['877XI', 'Vanilla Icing Dipping Cup', 180, 'For everything that comes with cinnamon.'],
];

/**
 * Builds new rows on each call. Variants are spread into new objects before nutrition is added, so
 * the shared `lineupVariant` is never changed. In "Dips", the range [1, 1] means exactly one cup,
 * and the cups are whatever `modifiersOfSlot` finds for the store. The preselected TOPP952RN has
 * to stay among them; it's listed there without a store limit. If the slot code didn't match, the
 * list would be empty and no error would be raised. The marinara is the one dip cup without a
 * `soldAs` mark.
 */
export const sideRows = (store: MenuStore): ProductRow[] => [
  ...sides.map(({ part, name, price, text, calories: [perPiece, pieces, piece], inLineup }): ProductRow => ({
    code: `${sideClass}|PROD${part}`,
    name,
    options: ['option_appetizer_size'],
    variants: [{ size: 'SIZE185O', price }, ...(inLineup ? [lineupVariant] : [])].map((variant) => ({
      ...variant,
      nutrition: shortNutrition(perPiece, pieces, piece, `${piece}s`),
    })),
    description: text,
  })),
  {
    code: `${sideClass}|PROD527RX`,
    name: 'Cheese Sticks',
    options: ['option_appetizer_size'],
    variants: [{ size: 'SIZE185O', price: 749 }, lineupVariant].map((variant) => ({
      ...variant,
      slots: [
        slotEntry(
          'slot_appetizer_topping',
          [0, 1],
          ['537GM', '506BA'].map((part) => priced(`${sideClass}|TOPP${part}`, 'NONE', 100)),
        ),
      ],
      nutrition: longNutrition(150, '10', 'stick', 'sticks', 'Cheese Sticks', [
        longNutrition(60, '1', 'dip', 'dip', 'Marinara Dip'),
      ]),
    })),
    description: 'Ten sticks of fresh dough under melted mozzarella and parmesan, with marinara for dipping.',
    pictures: 'all',
  },
  {
    code: `${sideClass}|PROD526BX`,
    name: 'Breadsticks',
    options: ['option_appetizer_size'],
    variants: [{ size: 'SIZE996DX', price: 499, soldAs: 'bundlesOnly' }],
    description: 'Five warm breadsticks that ride along in the box.',
  },
  ...dipCups.map(([part, name, calories, description]): ProductRow => ({
    code: `${sideClass}|PROD${part}`,
    name,
    options: ['option_appetizer_size'],
    variants: [
      {
        size: 'SIZE185O',
        price: 99,
        soldAs: part === '871AN' ? undefined : 'bundlesOnly',
        nutrition: shortNutrition(calories, '1', 'dip', 'dip'),
      },
    ],
    description,
  })),
  {
    code: `${sideClass}|PROD339XS`,
    name: 'Dips',
    options: ['option_appetizer_size'],
    variants: [
      {
        size: 'SIZE185O',
        price: 99,
        slots: [
          slotEntry(
            'slot_appetizer_dip_cup',
            [1, 1],
            modifiersOfSlot(store, 'slot_appetizer_dip_cup').map((code) => priced(code, 'NONE', 99)),
          ),
        ],
        defaults: [preselected('slot_appetizer_dip_cup', `${sideClass}|TOPP952RN`, 'NONE')],
      },
    ],
    description: 'A cup of something good for everything with a crust.',
  },
];
