/*
 * Turns short lists of pastas, desserts and drinks into the product rows of one store's menu.
 * Pastas and school lunches are built once, when the module loads, while desserts and drinks are
 * built anew on each call, because they depend on the store. The exported function joins the
 * groups in a fixed order. On the way, pasta, dessert and drink entries gain their variants, such
 * as one for the lineup next to the regular one, and each of those variants gets nutrition made
 * from the entry's calories.
 */
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import type { ProductRow, VariantRow } from './productRecords';
import { preselected, priced, shortNutrition, slotEntry } from './productRecords';

/**
 * `only` ties an entry to a single store. It matters just for lists that go through rowsOf
 * together with the store, as the desserts do; the pastas are mapped directly, so setting it on a
 * pasta would change nothing.
 */
type Simple = { part: string; name: string; price: number; text: string; calories: number; only?: MenuStore };

/**
 * `part` completes the product code and is also what the lists below look up, so a part renamed
 * here has to be renamed there too.
 */
const pastas: Simple[] = [
  {
    part: '972OS',
    name: 'Oven-Baked Spaghetti',
    price: 700,
    text: 'Spaghetti in slow-cooked marinara, baked under mozzarella until it bubbles.',
    calories: 680,
  },
  {
    part: '970CA',
    name: 'Chicken Alfredo',
    price: 1099,
    text: 'Grilled chicken and rotini in a creamy alfredo, finished in the oven.',
    calories: 890,
  },
  {
    part: '971MM',
    name: 'Meaty Marinara',
    price: 1049,
    text: 'Rotini with Italian sausage and beef in marinara, topped with melted cheese.',
    calories: 820,
  },
  {
    part: '973BZ',
    name: 'Five-Cheese Baked Ziti',
    price: 999,
    text: 'Ziti folded into ricotta, mozzarella, parmesan, provolone and romano.',
    calories: 860,
  },
  {
    part: '974PR',
    name: 'Pesto Primavera',
    price: 1049,
    text: 'Basil pesto with grape tomatoes, mushrooms and roasted red peppers.',
    calories: 740,
  },
  {
    part: '975BC',
    name: 'Buffalo Chicken Mac',
    price: 1099,
    text: 'Macaroni and cheddar with grilled chicken and a streak of buffalo sauce.',
    calories: 910,
  },
  {
    part: '976CB',
    name: 'Chicken Bacon Carbonara',
    price: 1149,
    text: 'Hickory bacon, chicken and parmesan in a peppery cream sauce.',
    calories: 940,
  },
  {
    part: '977LS',
    name: 'Skillet Lasagna',
    price: 1149,
    text: 'Wide ribbons of pasta, ricotta and meat sauce, baked in one pan.',
    calories: 850,
  },
  {
    part: '978SM',
    name: 'Spaghetti & Meatballs',
    price: 1049,
    text: 'Four beef-and-pork meatballs on a heap of spaghetti.',
    calories: 900,
  },
  {
    part: '979TM',
    name: 'Three-Cheese Macaroni',
    price: 899,
    text: 'Creamy, golden on top, and not only for children.',
    calories: 780,
  },
  {
    part: '980MF',
    name: 'Mushroom Fettuccine',
    price: 999,
    text: 'Garlic mushrooms in a silky parmesan sauce.',
    calories: 760,
  },
  {
    part: '981SP',
    name: 'Spicy Sausage Penne',
    price: 1049,
    text: 'Italian sausage and banana peppers in a tomato cream sauce with a kick.',
    calories: 870,
  },
];

/** The pastas that deals offer, and those of the lineup. */
const boxPastas = ['970CA', '971MM', '973BZ', '979TM'];
/**
 * Both of these are in the list above as well, so 971MM and 979TM end up with three variants:
 * single, boxed and lineup.
 */
const lineupPastas = ['971MM', '979TM'];

/**
 * One object shared by every single pan, so changing it in place would change the side for all
 * pastas.
 */
const cheeseSticks = slotEntry('slot_pasta_side_item', [0, 1], [priced('CLSS060PS|TOPP654CS', 'NONE', 299)]);

/**
 * Runs while the module loads, so the side entry and both part lists have to be declared above it;
 * reading a const before its declaration throws.
 */
const pastaRows: ProductRow[] = pastas.map(({ part, name, price, text, calories }) => {
  // Costs 700 whatever the pasta's own price is: 971MM is 1049 as a single pan and 700 here.
  const lineup: VariantRow = { size: 'SIZE492NX', price: 700, soldAs: 'dealZestors' };
  const single: VariantRow = { size: 'SIZE385I', price, slots: [cheeseSticks] };
  // Priced like the single pan, but without the cheese stick side and marked for bundles.
  const boxed: VariantRow = { size: 'SIZE997BD', price, soldAs: 'bundlesOnly' };
  // 972OS comes in the lineup size alone, so it skips both lists. For the rest the single pan
  // leads, then the box, then the lineup: 970CA gives two variants at 1099, 979TM gives 899, 899
  // and 700, and 974PR just the single pan at 1049.
  const variants =
    part === '972OS'
      ? [lineup]
      : [
          single,
          ...(boxPastas.includes(part) ? [boxed] : []),
          ...(lineupPastas.includes(part) ? [lineup] : []),
        ];
  // Nutrition is the same for each size of a pasta: one pan with its calories. Pastas other than
  // 972OS get an empty list of promo tags rather than no field.
  return {
    code: `CLSS060PS|PROD${part}`,
    name,
    options: ['pasta_size'],
    variants: variants.map((variant) => ({
      ...variant,
      nutrition: shortNutrition(calories, '1', 'pan', 'pan'),
    })),
    description: text,
    promoTags: part === '972OS' ? ['70 Deal Zestors Prods'] : [],
  };
});

/**
 * A new dessert that doesn't come as eight slices also needs an entry in the table of pieces
 * below.
 */
const desserts: Simple[] = [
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
 * The number of pieces and the singular word for one. The plural is made by adding an s, so a word
 * with an irregular plural wouldn't work. Parts that are absent count as eight slices, as 800CC,
 * 801CN and 815AP do.
 */
const dessertPieces: Record<string, [pieces: string, piece: string]> = {
  '830CB': ['9', 'square'],
  '053CX': ['10', 'roll'],
  '812NC': ['2', 'slice'],
  '818TM': ['1', 'cup'],
  '821LC': ['2', 'cake'],
};
/**
 * These get a second variant at 700, whatever their own price: 800CC is sold at 799 and again at
 * 700 in the lineup size.
 */
const lineupDesserts = ['830CB', '800CC', '815AP'];

/**
 * Desserts go through rowsOf first, since one of them is tied to a store. The Cinnamon Sticks
 * close the list for every store; they are written out in full, as their class, option and
 * pictures differ from those of the mapped rows.
 */
const dessertRows = (store: MenuStore): ProductRow[] => [
  ...rowsOf(store, desserts).map(({ part, name, price, text, calories }): ProductRow => {
    // The lookup gives undefined for a part the table lacks, and destructuring that would throw
    // without the fallback.
    const [pieces, piece] = dessertPieces[part] ?? ['8', 'slice'];
    // `as const` keeps soldAs a literal type inside the spread, where it could otherwise widen to
    // string.
    const variants: VariantRow[] = [
      { size: 'SIZE185O', price },
      ...(lineupDesserts.includes(part)
        ? [{ size: 'SIZE186DZ', price: 700, soldAs: 'dealZestors' as const }]
        : []),
    ];
    // The cinnamon rolls get a cup of icing that costs nothing and is already chosen; `defaults`
    // names the same code as `slots`, so change them together. For other desserts the spread of an
    // empty object adds no keys, which leaves their variants with neither slots nor defaults.
    const icing =
      part === '053CX'
        ? {
            slots: [slotEntry('slot_dessert_dip_cup', [0, 1], [priced('CLSS080D|TOPP538EI', 'NONE', 0)])],
            defaults: [preselected('slot_dessert_dip_cup', 'CLSS080D|TOPP538EI', 'NONE')],
          }
        : {};
    // Both variants of 830CB get the count '9' with 'square' and 'squares', since the pieces
    // depend on the dessert and not on the size.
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

/**
 * A drink has no price of its own, unlike a pasta or dessert: drinkRows sets it with the variants,
 * by the list the drink is in.
 */
type Drink = { code: string; name: string; text: string; calories: number; only?: MenuStore };

/** Bottles; those of the lineup also come four at a time. */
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
 * Kept apart from the bottles above because being in that list is what earns a drink the lineup
 * variant. Moving an entry there would also put it on sale four at a time.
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

/** Two-liter bottles, which store 311016 alone sells. */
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

/** Brewed or squeezed in the store, these also come in a cup. */
const freshDrinks = ['405LM', '406ST', '407PB'];

/**
 * Still water is written out because its price depends on the store, 200 in 311016 and 199
 * elsewhere, and because drinkRow gives neither a regulatory tag nor a null default. Of the
 * bottles, 405LM gets variants at 249, 219 and 700, while 409SW gets only the first. Membership in
 * `bottles` is tested by identity, so rowsOf has to hand back the same objects; copies would lose
 * the variant at 700. Last come the two-liter bottles in 311016, or orange juice at 549 in any
 * other store.
 */
const drinkRows = (store: MenuStore): ProductRow[] => [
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
 * Joins class and code, so CLSS030B and 189P become CLSS030B|PROD189P, and copies each variant
 * with nutrition added, in the order given. SIZE117TL gets the count '8' and any other size '1'.
 * The orange juice comes in that size too, so it also counts as eight.
 */
function drinkRow(itemClass: string, option: string, drink: Drink, variants: VariantRow[]): ProductRow {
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

/** School lunches go out through the schools' own orders. */
const schoolLunchRows: ProductRow[] = (
  [
    [
      '305CP',
      'School Lunch Cheese Pizza',
      'Whole grain crust, part-skim mozzarella, cut for the cafeteria line.',
    ],
    ['306PP', 'School Lunch Turkey Pepperoni Pizza', 'Whole grain crust with turkey pepperoni.'],
  ] as const
).map(([part, name, description]) => ({
  code: `CLSS140SC|PROD${part}`,
  name,
  options: ['option_school_lunch_base', 'option_school_lunch_size'],
  variants: ['SIZE141EC', 'SIZE142TC'].map((size) => ({
    size,
    other: 'BASE601WG',
    price: 950,
    soldAs: 'bundlesOnly' as const,
  })),
  description,
}));

/**
 * The array is new on each call, but the pasta and school lunch rows in it are the same objects
 * every time, so a caller that changed one in place would change it for later calls too. School
 * lunches are added for store 317022 alone.
 */
export const pastaDessertDrinkRows = (store: MenuStore): ProductRow[] => [
  ...pastaRows,
  ...dessertRows(store),
  ...drinkRows(store),
  ...(store === '317022' ? schoolLunchRows : []),
];
