/*
 * Builds the option types of the menu, such as crusts and sizes, and the option values that they
 * refer to. Each type is a row with an item class and a compact list of suffixes; kind adds the
 * prefix to them and codesOf joins them to the class with a bar. Both builders expand the same
 * rows, so each classed code in an option type also has a value record. Names, descriptions and
 * picture paths are then looked up by the part after the bar, and a code without a name stops the
 * build.
 */
import type { KorvuOptionType, KorvuOptionValue } from 'client-core';
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import { noDistinctAttributes, picture, privateMetafield, shortLabel } from './records';

/** Names by the last part of an option value's code, which means the same in every class. */
const names: Record<string, string> = {
  BASE020H: 'Hand-Tossed Pizza',
  BASE015P: 'Golden Pan',
  BASE010T: 'Crackling Thin',
  BASE435TV: 'Tavern Thin',
  BASE431S: 'Stuffed Crust',
  BASE451NY: 'New York Hand-Stretched',
  BASE701GF: 'Gluten-Free',
  BASE558CL: 'Cauli Crust',
  BASE970TH: 'Toasted Herb Hand-Tossed',
  BASE971N: 'Garlic Butter Hand-Tossed',
  BASE972HN: 'Hot Honey Hand-Tossed',
  BASE917RP: 'Rectangular Pan',
  BASE941HP: 'Heart-Shaped Hand-Tossed',
  BASE030DD: 'Deep Dish',
  BASE040WW: 'Whole Wheat',
  BASE432CS: 'Cheddar-Stuffed Crust',
  BASE436DT: 'Square Corner Pan',
  BASE437SD: 'Sourdough',
  BASE438PZ: 'Pretzel Crust',
  BASE439FL: 'Flatbread',
  BASE433PI: 'Folded Pizza Crust',
  BASE434TM: 'Crisp Melt Crust',
  BASE522S: 'Classic',
  BASE524DN: 'Donut Dough',
  BASE601WG: 'Whole Grain Hand-Tossed',
  BASE602WP: 'Whole Grain Pan',
  BASE603WT: 'Whole Grain Thin',
  BASE604LS: 'Low-Sodium Crust',

  SIZE020P: 'Personal',
  SIZE030S: 'Small',
  SIZE050M: 'Medium',
  SIZE060L: 'Large',
  SIZE133XT: 'Extra Large',
  SIZE170HT: 'Heart-Shaped',
  SIZE210RG: 'Regular',
  SIZE992TB: 'Triple Box',
  SIZE997BD: 'Tablora Box',
  SIZE964MH: 'Vell Box',
  SIZE962HF: 'Half',
  SIZE961ML: 'Whole',
  SIZE963DM: 'Double',
  SIZE080J: 'Jumbo',
  SIZE090SH: 'Sheet',
  SIZE095PT: 'Party Tray',
  SIZE110SL: 'Single Slice',
  SIZE115TS: 'Two Slices',
  SIZE120SQ: 'Square',
  SIZE160MN: 'Mini',

  SIZE4602P: '2 Piece',
  SIZE4603P: '3 Piece',
  SIZE4604P: '4 Piece',
  SIZE4605P: '5 Piece',
  SIZE4606P: '6 Piece',
  SIZE4607P: '7 Piece',
  SIZE4608P: '8 Piece',
  SIZE46410: '10 Piece',
  SIZE835TT: '12 Piece',
  SIZE4614: '14 Piece',
  SIZE4616: '16 Piece',
  SIZE4618: '18 Piece',
  SIZE4620: '20 Piece',
  SIZE4624: '24 Piece',
  SIZE4630: '30 Piece',
  SIZE4632: '32 Piece',
  SIZE4636: '36 Piece',
  SIZE4640: '40 Piece',
  SIZE4648: '48 Piece',
  SIZE552O: 'Single Order',
  SIZE553DO: 'Double Order',
  SIZE554FM: 'Family Basket',
  SIZE555KD: 'Kids Order',

  SIZE185O: 'One Order',
  SIZE186DZ: 'Deal Zestor’s Order',
  SIZE187DO: 'Two Orders',
  SIZE188FM: 'Family Size',
  SIZE189HO: 'Half Order',
  SIZE190CP: 'Cup',
  SIZE191BW: 'Bowl',
  SIZE192PT: 'Sharing Tray',
  SIZE385I: 'Individual',
  SIZE492NX: 'Single Pan',
  SIZE996DX: 'Box Order',
  SIZE303P: '3 Piece Order',
  SIZE304P: '4 Piece Order',
  SIZE305P: '5 Piece Order',
  SIZE306P: '6 Piece Order',
  SIZE308P: '8 Piece Order',
  SIZE309P: '9 Piece Order',
  SIZE310PC: '10 Piece Order',
  SIZE312PC: '12 Piece Order',
  SIZE315PC: '15 Piece Order',
  SIZE316PC: '16 Piece Order',
  SIZE318PC: '18 Piece Order',
  SIZE320PC: '20 Piece Order',
  SIZE324PC: '24 Piece Order',
  SIZE325PC: '25 Piece Order',
  SIZE330PC: '30 Piece Order',
  SIZE336PC: '36 Piece Order',
  SIZE340PC: '40 Piece Order',
  SIZE350PC: '50 Piece Order',

  SIZE105B: '20 oz Bottle',
  SIZE106C: '12 oz Can',
  SIZE107HL: 'Half-Liter Bottle',
  SIZE108LT: '1-Liter Bottle',
  SIZE109Q: '1.25-Liter Bottle',
  SIZE110SX: '6 Cans',
  SIZE111FP: '4 Bottles, 20 oz Each',
  SIZE112TW: '12 Cans',
  SIZE113CS: '24 Cans',
  SIZE114G: 'Gallon Jug',
  SIZE115HG: 'Half-Gallon Jug',
  SIZE116PT: 'Pint Bottle',
  SIZE117TL: '2-Liter Bottle',
  SIZE118ML: '12 oz Glass Bottle',
  SIZE119SC: '16 oz Can',
  SIZE121TC: '16.9 oz Bottle',
  SIZE122SV: '7.5 oz Can',
  SIZE123KC: 'Kids Cup',
  SIZE124SM: 'Small Cup',
  SIZE125MC: 'Medium Cup',
  SIZE126LC: 'Large Cup',
  SIZE127XC: 'Extra Large Cup',
  SIZE128PC: 'Pitcher',
  SIZE129JB: 'Juice Box',
  SIZE131PO: 'Pouch',

  SIZE141EC: 'Whole Pizza, 8 Slices',
  SIZE142TC: 'Whole Pizza, 10 Slices',
  SIZE144HP: 'Half Pizza',

  PROD018HQ: 'Honey Barbecue',
  PROD024GP: 'Garlic Parmesan',
  PROD126NK: 'Plain & Crispy',
  PROD130LP: 'Lemon Pepper Rub',
  PROD136B: 'Mild Buffalo',
  PROD137BM: 'Medium Buffalo',
  PROD138BH: 'Hot Buffalo',
  PROD142SW: 'Sweet Chili',
  PROD143C: 'Cajun Rub',
  PROD146SY: 'Spicy Garlic',
  PROD012BB: 'Bourbon Barbecue',
  PROD013CH: 'Chipotle Lime',
  PROD014CR: 'Caribbean Jerk',
  PROD015TK: 'Teriyaki',
  PROD016GS: 'Ginger Soy',
  PROD017HM: 'Honey Mustard',
  PROD019HH: 'Hot Honey',
  PROD021KB: 'Korean Barbecue',
  PROD022MH: 'Mango Habanero',
  PROD023MP: 'Maple Bacon',
  PROD025NH: 'Nashville Hot',
  PROD026OR: 'Orange Ginger',
  PROD027PB: 'Peppercorn Butter',
  PROD028RR: 'Ranch Rub',
  PROD029SR: 'Sriracha',
  PROD031SV: 'Salt & Vinegar',
  PROD032TX: 'Texas Dry Rub',
  PROD033TG: 'Thai Green Chili',
  PROD034GH: 'Ghost Pepper',

  PROD264FR: 'Sea Salt',
  PROD266CF: 'Cajun',
  PROD268LM: 'Lemon Pepper',
  PROD261GP: 'Garlic & Parmesan',
  PROD262RN: 'Ranch Dust',
  PROD263BQ: 'Barbecue Dust',
  PROD265TR: 'Truffle Salt',
  PROD267VN: 'Salt & Malt Vinegar',
  PROD269PK: 'Smoked Paprika',
};

/** The word in the name of a crust's picture, and the description below the crust's name in the builders. */
const crustTexts: Record<string, [word: string, description: string]> = {
  BASE020H: ['HandTossed', 'Stretched by hand, airy inside and brushed with garlic butter at the edge.'],
  BASE015P: ['Pan', 'Baked in an oiled pan until the bottom is golden and the middle stays soft.'],
  BASE010T: ['Thin', 'Rolled thin and baked until it snaps.'],
  BASE435TV: ['Tavern', 'Cracker-thin, topped to the very edge and cut into squares.'],
  BASE431S: ['Stuffed', 'A ring of melted mozzarella baked right into the edge.'],
};

/**
 * Used for values of class CLSS010WS; a flavor that is missing here simply has no description,
 * except the one that pictureAndText handles by itself.
 */
const flavorTexts: Record<string, string> = {
  PROD018HQ: 'Sweet, smoky and sticky enough for two napkins.',
  PROD137BM: 'Cayenne, vinegar and butter: the one it all began with.',
  PROD024GP: 'Buttery garlic sauce under a snow of parmesan.',
};

/**
 * One option type in compact form. Several rows may share a class, and may then list the same
 * value.
 */
type OptionTypeRow = {
  code: string;
  name: string;
  /**
   * Goes in front of each value with a bar. A row without a class has its values taken whole, as a
   * single code, and adds no option value records.
   */
  class: string;
  /** In the order in which the app shows them. */
  values: string;
  /**
   * Passed to rowsOf along with the row when the types are built. The option values ignore it, so
   * the codes of a row for one store are among the values of both.
   */
  only?: MenuStore;
};

/**
 * Shared by two option types of different classes, so a size added here appears in both. The line
 * break inside is harmless because kind splits on any whitespace.
 */
const drinkSizes = `105B 117TL 210RG 111FP 106C 107HL 108LT 109Q 110SX 112TW 113CS 118ML 119SC 121TC 122SV
  123KC 124SM 125MC 126LC 127XC 128PC`;

/**
 * The order of the rows is the order of the types that go into rowsOf, and also the order of the
 * option values. Each suffix listed here needs a name in names under its full form: 105B, for
 * instance, is looked up as SIZE105B.
 */
const optionTypes: OptionTypeRow[] = [
  {
    code: 'option_pizza_crust',
    name: 'Pizza Crust',
    class: 'CLSS001P',
    values: kind(
      'BASE',
      `020H 015P 010T 435TV 431S 451NY 701GF 558CL 970TH 971N 972HN 917RP 941HP 030DD 040WW 432CS 436DT 437SD
       438PZ 439FL`,
    ),
  },
  {
    code: 'option_carryout_drinks_size',
    name: 'Carryout Drinks Size',
    class: 'CLSS032CB',
    values: kind('SIZE', `${drinkSizes} 114G 115HG 116PT 129JB 131PO`),
  },
  {
    code: 'option_school_lunch_base',
    name: 'School Lunch Base',
    class: 'CLSS140SC',
    values: kind('BASE', '020H 015P 010T 701GF 601WG 602WP 603WT 604LS'),
  },
  {
    code: 'dessert_size',
    name: 'Dessert Size',
    class: 'CLSS080D',
    values: kind('SIZE', '185O 186DZ 385I 187DO 188FM 303P 310PC 192PT'),
  },
  {
    code: 'wing_flavor',
    name: 'Wing Flavor',
    class: 'CLSS010WS',
    values: kind(
      'PROD',
      `137BM 136B 138BH 018HQ 024GP 142SW 146SY 130LP 143C 126NK 012BB 013CH 014CR 015TK 016GS 017HM 019HH 021KB
       022MH 023MP 025NH 026OR 027PB 028RR 029SR 031SV 032TX 033TG 034GH`,
    ),
  },
  { code: 'No Option', name: 'No Option', class: '', values: 'No Option' },
  {
    code: 'option_soft_drinks_size',
    name: 'Soft Drinks Size',
    class: 'CLSS030B',
    values: kind('SIZE', drinkSizes),
    only: '311016',
  },
  {
    code: 'wing_size',
    name: 'Wing Size',
    class: 'CLSS010WS',
    values: kind(
      'SIZE',
      `4602P 4603P 4604P 4605P 4606P 4607P 4608P 46410 835TT 4614 4616 4618 4620 4624 4630 4632 4636 4640 4648
       964MH 997BD`,
    ),
  },
  {
    code: 'option_pizza_melt_size',
    name: 'Pizza Melt Size',
    class: 'CLSS001P',
    values: kind('SIZE', '961ML 962HF 963DM 964MH'),
  },
  {
    code: 'option_pizza_size',
    name: 'Pizza Size',
    class: 'CLSS001P',
    values: kind(
      'SIZE',
      '020P 030S 050M 060L 133XT 170HT 210RG 992TB 997BD 964MH 962HF 080J 090SH 095PT 110SL 115TS 120SQ 160MN',
    ),
  },
  {
    code: 'fries_seasoning',
    name: 'Fries Seasoning',
    class: 'CLSS010WS',
    values: kind('PROD', '264FR 266CF 268LM 261GP 262RN 263BQ 265TR 267VN 269PK'),
  },
  {
    code: 'option_pizza_melt_base',
    name: 'Pizza Melt Base',
    class: 'CLSS001P',
    values: kind('BASE', '434TM 433PI'),
  },
  {
    code: 'option_appetizer_size',
    name: 'Appetizer Size',
    class: 'CLSS070A',
    values: kind(
      'SIZE',
      `185O 186DZ 187DO 188FM 189HO 996DX 190CP 191BW 192PT 385I 303P 304P 305P 306P 308P 309P 310PC 312PC 315PC
       316PC 318PC 320PC 324PC 325PC 330PC 336PC 340PC 350PC`,
    ),
  },
  {
    code: 'ardelo_base',
    name: 'Ardelo Base',
    class: 'CLSS010WS',
    values: kind('BASE', '522S 524DN'),
  },
  {
    code: 'option_school_lunch_size',
    name: 'School Lunch Size',
    class: 'CLSS140SC',
    values: kind('SIZE', '141EC 142TC 144HP 110SL 115TS'),
  },
  {
    code: 'pasta_size',
    name: 'Pasta Size',
    class: 'CLSS060PS',
    values: kind('SIZE', '385I 492NX 188FM 997BD 964MH 189HO 187DO 192PT'),
  },
  {
    code: 'option_no_tax_beverages_size',
    name: 'No Tax Beverages Size',
    class: 'CLSS033NT',
    values: kind('SIZE', '117TL 105B 115HG 129JB 131PO'),
    only: '317022',
  },
  {
    code: 'ardelo_size',
    name: 'Ardelo Size',
    class: 'CLSS010WS',
    values: kind('SIZE', '552O 553DO 554FM 555KD 835TT 964MH'),
  },
];

/** Choices from classes that are no longer on any menu. The menu system still sends them. */
const retired: [itemClass: string, values: string][] = [
  ['CLSS016KC', kind('SIZE', '555KD 123KC 020P 385I')],
  ['CLSS020BR', kind('SIZE', '185O 187DO 188FM 305P 310PC')],
  ['CLSS021BM', kind('SIZE', '185O 187DO 385I')],
  ['CLSS050SL', kind('SIZE', '385I 188FM 191BW 192PT 189HO')],
  ['CLSS051SD', kind('SIZE', '190CP 191BW 185O')],
  ['CLSS151AY', kind('SIZE', '188FM 192PT 095PT')],
];

/**
 * The values of a type are full codes, class included, in the order of the row; they match the
 * optionValueCode of the records from buildOptionValues.
 */
export function buildOptionTypes(store: MenuStore) {
  return rowsOf(store, optionTypes).map((type) => ({
    name: type.name,
    values: codesOf(type.class, type.values),
    brandTags: [],
    optionTypeCode: type.code,
  })) satisfies KorvuOptionType[];
}

export function buildOptionValues(store: MenuStore) {
  // Goes through all rows without rowsOf, whichever store is built. Rows without a class are
  // skipped, since their code has no entry in names and would make optionValueName throw.
  const listed = optionTypes.flatMap((type) => (type.class ? codesOf(type.class, type.values) : []));
  // No option type refers to these codes, but they are named in the same way, so their suffixes
  // need an entry in names as well.
  const unlisted = retired.flatMap(([itemClass, values]) => codesOf(itemClass, values));
  // The Set keeps the first of any repeated codes: 'CLSS001P|SIZE964MH' is both a melt size and a
  // pizza size, yet gets one record, at the place of the melt size. The retired codes follow after
  // all the listed ones.
  return [...new Set([...listed, ...unlisted])].map((code) =>
    optionValue(code, store),
  ) satisfies KorvuOptionValue[];
}

/**
 * Cuts off everything up to the bar, so 'CLSS001P|BASE020H' is looked up as BASE020H and has the
 * same name as 'CLSS140SC|BASE020H'. An unknown suffix throws, which stops the whole build instead
 * of leaving a record without a name.
 */
function optionValueName(optionValueCode: string): string {
  const name = names[optionValueCode.replace(/^.*\|/, '')];
  if (!name) throw new Error(`the menu names no option value ${optionValueCode}`);
  return name;
}

/** Store 317022 has a shorter name for one wing flavor, and a description of it. */
const renamedFlavor = 'CLSS010WS|PROD146SY';

function optionValue(optionValueCode: string, store: MenuStore) {
  // The comparison is with the full code, class included, so the same suffix in another class
  // would keep the name from the table.
  const name =
    optionValueCode === renamedFlavor && store === '311016'
      ? 'Spicy Garlic Sauce'
      : optionValueName(optionValueCode);
  // As with the modifiers, the label is passed a second time if it equals the full name, and null
  // if it was shortened.
  const short = shortLabel(name);
  // Undefined when there is nothing to show: the record then has no images, and spreading
  // undefined adds no description. The description is spread after noDistinctAttributes so that it
  // wins over a key of the same name there.
  const shown = pictureAndText(optionValueCode, store);
  return {
    name,
    images: shown ? [picture(shown.path)] : [],
    brandTags: [],
    metafields: [],
    optionValueCode,
    privateMetafields: [privateMetafield('short-description', short, short === name ? short : null)],
    ...noDistinctAttributes,
    ...(shown && { description: shown.description }),
  };
}

/**
 * Finds the picture path and description of a value, or undefined if it has neither. Crusts are
 * tried first, then the flavor that differs by store, then the other flavors.
 */
function pictureAndText(optionValueCode: string, store: MenuStore) {
  const [itemClass, code = ''] = optionValueCode.split('|');
  // Checks the class because school lunches use the same suffixes: 'CLSS001P|BASE010T' gets the
  // text and picture of the thin crust, while 'CLSS140SC|BASE010T' gets its name alone.
  const crust = itemClass === 'CLSS001P' ? crustTexts[code] : undefined;
  if (crust) {
    const [word, description] = crust;
    // The word from crustTexts fills the gap in the file name: BASE010T gives
    // PizzaBuilder_CrustType_Thin_Sidebar_Web_64x64.jpeg.
    return { path: `evo_pb/sidebar/PizzaBuilder_CrustType_${word}_Sidebar_Web_64x64.jpeg`, description };
  }
  // This flavor is not in flavorTexts, so for store 311016 it falls through to the end and has no
  // description.
  if (optionValueCode === renamedFlavor && store === '317022') {
    return { path: '', description: 'Roasted garlic with a slow burn.' };
  }
  const description = itemClass === 'CLSS010WS' ? flavorTexts[code] : undefined;
  return description ? { path: '', description } : undefined;
}

/**
 * Turns '434TM 433PI' with the prefix BASE into 'BASE434TM BASE433PI'. The lists may run over
 * several lines, hence the split on any whitespace; the trim keeps space at either end from
 * producing a bare prefix as a code. The result has single spaces, which codesOf relies on.
 */
function kind(prefix: 'BASE' | 'SIZE' | 'PROD', codes: string): string {
  return codes
    .trim()
    .split(/\s+/)
    .map((code) => prefix + code)
    .join(' ');
}

/**
 * Gives 'CLSS001P|BASE434TM' and 'CLSS001P|BASE433PI' for the class CLSS001P and the values
 * 'BASE434TM BASE433PI'. Without a class the string is not split, so a code such as 'No Option'
 * can contain a space.
 */
function codesOf(itemClass: string, values: string): string[] {
  return itemClass ? values.split(' ').map((value) => `${itemClass}|${value}`) : [values];
}
