/*
 * Declares the deals of the mock menus as one flat array, with a price in cents, a string of
 * choice codes and a few optional fields per entry. Two small builders, `shown` and `byCode`, set
 * the visibility and spread the optional fields over the rest, while three entries near the end
 * spread a `byCode` result and override parts of it. One list serves both stores, and `only` or a
 * record by store marks where they differ. Nothing is calculated here, so codes and amounts must
 * already fit the checks that menus.test.ts makes on the built bundles.
 */
import type { MenuStore } from './menuStore';

/**
 * The codes in `choices` are also the keys of `shares` and `startsWith`, so a choice that is
 * replaced has to change in all three. MEALF10FM has the choices '17 54 4 357' and shares for 17
 * and 54: 1130 + 1130 = 2260 cents are fixed, and 2239 of the 4499 remain for 4 and 357.
 */
export type Deal = {
  /**
   * Must be unique and have the form that the test checks: MEAL, then a letter with two digits or
   * else three digits, then two capitals or digits. MEALT21J7 has T21 and J7 after the prefix,
   * MEAL305TD has 305 and TD.
   */
  code: string;
  /**
   * Whole cents, or a record that needs an amount for both stores. When the price differs by
   * store, shares that cover the whole deal must differ too: MEAL305TD adds up to 659 + 659 + 474
   * + 907 = 2699 at store 311016 and to 766 + 766 + 550 + 717 = 2799 at store 317022. Zero is
   * valid and means a free deal.
   */
  price: number | Record<MenuStore, number>;
  /** Choice codes in the order of the steps; "44x3" takes three selections. */
  choices: string;
  /**
   * Kept exactly as typed. An entity such as `&#174;` is six ordinary characters in this string,
   * so it turns into a sign only where the name is read as HTML.
   */
  name: string;
  /**
   * The builders set the first two values; 'closed' comes from an override in the list itself. The
   * test wants a free deal to be hidden online and still redeemable, which is why the deals with
   * price 0 are built with `byCode`.
   */
  visibility: 'shown' | 'byCodeOnly' | 'closed';
  /** The description that customers see. */
  text?: string;
  /** Its name at store 317022. */
  fullName?: string;
  /** Names for links, in addition to the deal's own short code. `onlyAliases` also replaces that code. */
  aliases?: string;
  /**
   * Comma-separated like `aliases`. The test splits the finished list and accepts capitals and
   * digits, but no alias that equals a bundle code, and no alias at all on a free deal. Two deals
   * may share one: MYVELLBOX is on all six Vell Box deals.
   */
  onlyAliases?: string;
  /** The label that the cash register prints, if it isn't the end of the code. */
  label?: string;
  /** The fixed part of the price for one selection of a choice. The rest is divided by the prices outside deals. */
  shares?: Record<string, number> | Record<MenuStore, Record<string, number>>;
  /**
   * Both deals that set this have three selections of one choice and a price that leaves a cent
   * over: 2239 is 3 × 746 + 1, and 3199 is 3 × 1066 + 1. The test wants the exact total and allows
   * a difference of one cent within a choice, so one of the three selections has to carry that
   * cent.
   */
  oddCentLast?: true;
  /**
   * Left out for a deal without such a condition. Both stores must end up with the same
   * availability for a deal they share, because the test compares it.
   */
  when?: 'carryout' | 'formerLunch';
  /**
   * Typed as `true` alone, like the other flags here, so a deal either sets it or leaves it out;
   * writing `false` doesn't compile.
   */
  sodiumWarning?: true;
  /** Store 317022 has the same unfinished record as store 311016. */
  working?: true;
  /** Dips that are preselected in the first steps, by choice. */
  startsWith?: Record<string, string[]>;
  /**
   * Leave it out for a deal that both stores have. Eight deals name 311016 and two name 317022, so
   * the 79 entries give the 77 and 71 bundles that the test counts. A new deal changes those
   * numbers.
   */
  only?: MenuStore;
};

/**
 * Leaves out the fields that the builders take as arguments. Because `more` is spread last, a
 * field allowed here could silently replace an argument. It also keeps `text` away from `byCode`,
 * whose deals have no description.
 */
type More = Omit<Partial<Deal>, 'code' | 'price' | 'choices' | 'name' | 'visibility' | 'text'>;

/**
 * Requires a description, unlike `byCode`. When `more` is missing, spreading `undefined` adds
 * nothing, so the optional fields are absent from the deal and not present with an undefined
 * value.
 */
const shown = (
  code: string,
  price: Deal['price'],
  choices: string,
  name: string,
  text: string,
  more?: More,
): Deal => ({ code, price, choices, name, visibility: 'shown', text, ...more });

/** A deal that needs a code, which is sent by mail or given for points and birthdays. */
const byCode = (code: string, price: number, choices: string, name: string, more?: More): Deal => ({
  code,
  price,
  choices,
  name,
  visibility: 'byCodeOnly',
  ...more,
});

/**
 * The test compares the order of the bundles that both menus have, and a single list keeps it the
 * same. In the entries that spread `byCode(...)`, the overrides must come after the spread: placed
 * before it, the 'closed' of MEALY21YK would be replaced by 'byCodeOnly'. The variants in
 * `startsWith` must be among those that the choice of that key offers, or the reference test
 * reports them.
 */
export const deals: Deal[] = [
  byCode('MEALY01Y4', 1299, '58', 'Large 2-Topping for $12.99'),
  shown(
    'MEALY05Y6',
    5999,
    '17 54 214 2 31',
    'The Celebration',
    'Two large pizzas, 16 boneless wings, cheese sticks and a double chocolate brownie.',
    { aliases: 'CELEBBUNDLE', fullName: 'The Celebration Bundle', shares: { '17': 1373 } },
  ),
  byCode('MEALT21J7', 1599, '44x2', '16 Boneless Wings', { label: 'J7BneOut16', working: true }),
  byCode('MEALT90T8', 0, '41', 'Free Medium 2-Topping Pizza', { label: 'T8freeMd2T', working: true }),
  byCode('MEALN80OU', 1999, '61', 'Large Any Recipe', { working: true }),
  byCode('MEALT11J8', 2239, '44x3', '24 Boneless Wings', {
    label: 'J8BneOut24',
    oddCentLast: true,
    working: true,
  }),
  byCode('MEALT9898', 0, '3', 'Free Breadsticks', { label: '98freeBrdSt', working: true }),
  byCode('MEALY37YV', 2499, '29 44', 'Large 1-Topping & 8 Wings', { working: true }),
  shown(
    'MEALY15YF',
    1499,
    '58',
    'Carryout Large 2-Topping',
    'Pick it up yourself, and a large pizza with two toppings costs less.',
    { fullName: 'Carryout: Large 2-Topping Pizza', when: 'carryout' },
  ),
  shown(
    'MEALY22YL',
    2399,
    '29 30',
    'Carryout Double',
    'Two large pizzas with a topping each, waiting hot at the counter.',
    { fullName: 'Carryout: Two Large 1-Topping Pizzas', when: 'carryout' },
  ),
  shown(
    'MEALT1414',
    1414,
    '41x2',
    'Medium Pair',
    'Two medium pizzas, two toppings each. One for you, one for whoever else.',
    { fullName: 'Two Medium 2-Topping Pizzas' },
  ),
  shown(
    'MEALY07LP',
    1599,
    '288',
    'Large, Pile It High',
    'A large pizza with as many toppings as it will carry, for one price.',
    { fullName: 'Large Pizza, Any Toppings You Like' },
  ),
  shown(
    'MEAL393DB',
    1000,
    '140 3',
    '$10 Triple Box',
    'A pizza for one hungry person and five breadsticks, in one box.',
    { aliases: '10BOX', fullName: 'The $10 Triple Box' },
  ),
  shown(
    'MEALY40TP',
    1699,
    '400',
    'Large Tollan',
    'The house pizza, large: pepperoni, pork, beef, mushrooms, onions and green peppers.',
    { aliases: 'TOLLAN,TOLLAN1699', fullName: 'Large Tollan Pizza' },
  ),
  shown(
    'MEALY41PZ',
    1499,
    '401',
    'Large Pepperoni Zestor&#174;',
    'Pepperoni from crust to crust on a large pizza.',
    { aliases: 'THEPZ,THEPZ1499,THEPZ1499N', fullName: 'Large Pepperoni Zestor’s&#174; Pizza' },
  ),
  shown(
    'MEALW02W4',
    1849,
    '45x2',
    'Wing Night',
    'Sixteen traditional wings in two flavors. Napkins included.',
    { onlyAliases: 'WINGNIGHT,WINGNIGHT1', fullName: 'Wing Night for Two' },
  ),
  shown(
    'MEALM72IE',
    699,
    '284 46',
    'Vell Box: Pizza & Fries',
    'A personal two-topping pizza with Ardelo fries.',
    {
      aliases: 'MYVELLBOX1,MYVELLBOX,MVBPF',
      fullName: 'My Vell Box: Pizza & Fries',
    },
  ),
  shown(
    'MEALM73WE',
    849,
    '284 163',
    'Vell Box: Pizza & Boneless Wings',
    'A personal two-topping pizza with four boneless wings.',
    {
      aliases: 'MYVELLBOX1,MYVELLBOX,MVBPB',
      fullName: 'My Vell Box: Pizza & Boneless Wings',
      sodiumWarning: true,
    },
  ),
  shown(
    'MEALM74AE',
    899,
    '284 164',
    'Vell Box: Pizza & Traditional Wings',
    'A personal two-topping pizza with four traditional wings.',
    {
      aliases: 'MYVELLBOX1,MYVELLBOX,MVBPT',
      fullName: 'My Vell Box: Pizza & Traditional Wings',
      sodiumWarning: true,
    },
  ),
  shown('MEALM75UE', 799, '163 46', 'Vell Box: Wings & Fries', 'Four boneless wings with Ardelo fries.', {
    aliases: 'MYVELLBOX1,MYVELLBOX,MVBBF',
    fullName: 'My Vell Box: Boneless Wings & Fries',
    sodiumWarning: true,
  }),
  shown(
    'MEALM76TN',
    849,
    '284 46 66',
    'Vell Box: Pizza, Fries & Drink',
    'A personal two-topping pizza, Ardelo fries and a cold drink.',
    { aliases: 'MYVELLBOX1,MYVELLBOX,MVBPFD', fullName: 'My Vell Box: Pizza, Fries & Drink' },
  ),
  shown(
    'MEALM77EN',
    949,
    '163 46 66',
    'Vell Box: Wings, Fries & Drink',
    'Four boneless wings, Ardelo fries and a cold drink.',
    { aliases: 'MYVELLBOX1,MYVELLBOX,MVBBFD', fullName: 'My Vell Box: Wings, Fries & Drink' },
  ),
  shown(
    'MEAL305TD',
    { '311016': 2699, '317022': 2799 },
    '142 382 2 231',
    'Tablora Box, Traditional Wings',
    'Two pizzas, cheese sticks and eight traditional wings in a box as wide as the table.',
    {
      aliases: 'BTBTRAD,BIGTABLORA',
      fullName: 'The Big Tablora Box with Traditional Wings',
      shares: {
        '311016': { '142': 659, '382': 659, '2': 474, '231': 907 },
        '317022': { '142': 766, '382': 766, '2': 550, '231': 717 },
      },
    },
  ),
  shown(
    'MEAL302WB',
    2599,
    '142 382 2 162',
    'Tablora Box, Boneless Wings',
    'Two pizzas, cheese sticks and eight boneless wings in a box as wide as the table.',
    { aliases: 'BTBBNLS,BIGTABLORA', fullName: 'The Big Tablora Box with Boneless Wings' },
  ),
  shown(
    'MEAL301TB',
    2399,
    '140 143 3 31',
    'Triple Box for Two',
    'Two pizzas, breadsticks and a double chocolate brownie for two people with a film to watch.',
    { aliases: 'DATEBOX', fullName: 'The Triple Box for Two' },
  ),
  shown(
    'MEALS01UT',
    2699,
    '344 346 44 46 201 66',
    'The Full Table',
    'Two medium pizzas, eight boneless wings, fries, a dip and a drink.',
    { only: '311016' },
  ),
  shown(
    'MEALW04SQ',
    2699,
    '213 585 825 826',
    'Wings & Fries for Friends',
    'Sixteen traditional wings, a double order of fries and two dips.',
    { only: '311016' },
  ),
  shown(
    'MEALF10FM',
    4499,
    '17 54 4 357',
    'Family Night',
    'Two large pizzas of any recipe, garlic breadsticks and a drink.',
    { fullName: 'Family Night Feast', shares: { '17': 1130, '54': 1130 } },
  ),
  shown(
    'MEALG13GM',
    5499,
    '61x2 214 585',
    'Game Day Spread',
    'Two large pizzas, 16 boneless wings and a double order of fries. Lasts until overtime.',
    { fullName: 'The Game Day Spread' },
  ),
  shown('MEALP11PA', 1899, '10x2 5', 'Pasta for Two', 'Two baked pastas with roasted garlic knots.', {
    fullName: 'Baked Pasta for Two',
  }),
  shown(
    'MEALN12NY',
    2199,
    '172 66x2',
    'New York Night',
    'One extra-large New York pizza to fold, and two cold drinks.',
    { fullName: 'Extra Large New York Night' },
  ),
  shown(
    'MEALG14WP',
    2999,
    '61 44 990',
    'Pizza & Two Flavors of Wings',
    'A large pizza of any recipe, then eight boneless wings in one flavor and eight in another.',
  ),
  shown(
    'MEALY34YS',
    1899,
    '58 32',
    'Large Pizza & Giant Cookie',
    'A large two-topping pizza and a chocolate chip cookie of nearly the same size.',
    { only: '317022' },
  ),
  shown(
    'MEAL579FP',
    3299,
    '61 4 2 357',
    'Friday Pizza Party',
    'A large pizza of any recipe, breadsticks, cheese sticks and a drink.',
    { only: '317022' },
  ),
  byCode('MEALT94MK', 1399, '41 46', 'Medium 2-Topping & Fries', { only: '311016' }),

  byCode('MEALT22JC', 999, '45', '8 Traditional Wings', { label: 'JC Trad 8' }),
  byCode('MEALT23JD', 1999, '213', '16 Traditional Wings', { label: 'JD Trad 16' }),
  byCode('MEALT24JE', 2299, '215', '24 Boneless Wings in One Flavor', { label: 'JE Bone 24' }),
  byCode('MEALT25JF', 1799, '44 45', '8 Boneless & 8 Traditional Wings', { label: 'JF Mix 16' }),
  byCode('MEALT91TA', 0, '2', 'Free Cheese Sticks', { label: 'TAfreeChsSt' }),
  byCode('MEALT92TB', 0, '31', 'Free Brownie for Your Birthday', { label: 'TBfreeBrown' }),
  byCode('MEALT93TC', 0, '44', 'Free 8 Boneless Wings', { label: 'TCfreeBne8' }),
  byCode('MEALT95TE', 0, '66', 'Free Drink', { label: 'TEfreeDrink' }),
  byCode('MEALT96TF', 0, '58', 'Free Large 2-Topping Pizza', { label: 'TFfreeLg2T' }),
  byCode('MEALT97TG', 0, '201', 'Free Dipping Cup', { label: 'TGfreeDip' }),
  byCode('MEALY02YA', 1099, '43', 'Medium 3-Topping Pizza for $10.99'),
  byCode('MEALY03YB', 1149, '289', 'Medium Pizza, Any Toppings'),
  byCode('MEALY04YC', 1399, '186', 'Large 3-Topping Golden Pan Pizza'),
  byCode('MEALY06YD', 2599, '58 340', 'Two Large 2-Topping Pizzas'),
  byCode('MEALY08YE', 2699, '58x2', 'Two Large 2-Topping Pizzas, Delivered'),
  byCode('MEALY09YG', 2199, '43x2', 'Two Medium 3-Topping Pizzas'),
  byCode('MEALY10YH', 3199, '43x3', 'Three Medium 3-Topping Pizzas', { oddCentLast: true }),
  byCode('MEALY11YI', 3599, '29x3', 'Three Large 1-Topping Pizzas'),
  byCode('MEALY12YJ', 5399, '17 54 285', 'Three Large Pizzas of Any Recipe'),
  byCode('MEALY13YK', 3799, '61x2', 'Two Large Pizzas of Any Recipe'),
  byCode('MEALY14YM', 2299, '29 2', 'Large 1-Topping Pizza & Cheese Sticks'),
  byCode('MEALY17YN', 2099, '58 4', 'Large 2-Topping Pizza & Breadsticks'),
  shown(
    'MEALY18YO',
    1599,
    '402',
    'Tavern Night',
    'A large Tavern pizza: cracker-thin, topped to the edge and cut into squares for sharing.',
    { fullName: 'Large Tavern Pizza Night' },
  ),
  byCode('MEALY19YP', 2599, '61 32', 'Large Pizza & Giant Cookie'),
  byCode('MEALY20YQ', 3299, '58 214', 'Large 2-Topping Pizza & 16 Boneless Wings'),
  byCode('MEALY23YR', 3699, '61 213', 'Large Pizza & 16 Traditional Wings', { label: 'YR LgTrad16' }),
  byCode('MEALY25YU', 1699, '43 46 66', 'Medium Pizza, Fries & Drink'),
  byCode('MEALY26YW', 1399, '10 3', 'Baked Pasta & Breadsticks', { onlyAliases: '' }),
  byCode('MEALY27YX', 2899, '10x3', 'Three Baked Pastas', { onlyAliases: '' }),
  byCode('MEALY28YY', 3099, '172 45', 'New York Pizza & 8 Traditional Wings'),
  byCode('MEALY29YZ', 1999, '142 382 2', 'Tablora Pizzas & Cheese Sticks', { aliases: 'TABLORANOW' }),
  byCode('MEALY30ZA', 1599, '140 143', 'Two Triple Box Pizzas', { aliases: '2FOR16' }),
  byCode('MEALY31ZB', 799, '585 825 826', 'Double Fries & Two Dips'),
  byCode('MEALY32ZC', 699, '46x2', 'Two Orders of Fries'),
  shown(
    'MEALY33ZD',
    1299,
    '31 32',
    'Brownie & Giant Cookie',
    'A double chocolate brownie and a chocolate chip cookie as wide as a pizza.',
  ),
  shown(
    'MEALY35ZE',
    999,
    '4 5',
    'The Bread Basket',
    'Garlic breadsticks and roasted garlic knots, still warm.',
  ),
  byCode('MEALY36ZF', 4299, '61x2 2 66', 'Two Large Pizzas, Cheese Sticks & Drink'),
  byCode('MEALY38ZG', 3899, '17 214', 'Any Large Pizza & 16 Boneless Wings'),
  byCode('MEALY39ZH', 7999, '17 54 285 215', 'Office Lunch', { aliases: 'OFFICELUNCH' }),

  {
    ...byCode('MEALC01C1', 9999, '61 702 703 701', 'Meat Zestor’s Tasting'),
    onlyAliases: '',
    startsWith: {
      '702': [],
      '703': ['variant_CLSS070_871AN_SIZE185O'],
      '701': ['variant_CLSS070_871AN_SIZE185O'],
    },
    only: '311016',
  },
  {
    ...byCode('MEALD03D2', 9999, '62 63 64 65 801 803', 'Party Tray, Ask the Store'),
    onlyAliases: '',
    only: '311016',
  },
  {
    ...byCode('MEALY21YK', 899, '284 66', 'Lunch for One'),
    visibility: 'closed',
    when: 'formerLunch',
    only: '311016',
  },
  byCode('MEALY16YG', 1799, '61', 'Carryout Large, Any Recipe', { when: 'carryout', only: '311016' }),
  byCode('MEALT4545', 1099, '45', 'Carryout 8 Traditional Wings', { when: 'carryout', only: '311016' }),
];
