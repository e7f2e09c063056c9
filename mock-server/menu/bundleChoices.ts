import type { KorvuBundleChoice } from 'client-core';
import { wingFlavors } from './ardelo';
import type { MenuStore } from './menuStore';
import { dealRecipes } from './recipes';
import { usd } from './records';

type ChoiceRow = [
  code: string,
  name: string,
  /** What it offers: the variant codes after "variant_CLSS", as a pattern. */
  variants: string | Record<MenuStore, string>,
  more?: {
    /** Its name at store 317022. */
    fullName?: string;
    order?: 'reversed' | 'tavernLast';
    only?: MenuStore;
  },
];

const recipes = dealRecipes.join('|');
const anyLargePizza = `001_(${recipes}|010BCYO5T)_SIZE060L_.*`;
const boxPizza = (size: string) => `001_(${recipes}|010BCYO1T)_SIZE${size}_BASE917RP`;
const plainPizza = (toppings: number, size: string, crust = '.*') =>
  `001_010BCYO${toppings}T_SIZE${size}_BASE${crust}`;
const wings = (part: string, size: string) => `010_${part}_SIZE${size}_(${wingFlavors.join('|')})`;
const fries = (size: string) => `010_522S_SIZE${size}_.*`;
const dips = (parts: string) => `070_(${parts})_SIZE185O`;
const anyDrink = {
  '311016': '(032_(609RR|39.*|401ST|402MD|403DR|195PR)_SIZE105B|032_.*_SIZE210RG|030_.*_SIZE117TL)',
  '317022': '(032_(?!409SW|410FP).*_SIZE105B|033_.*_SIZE117TL)',
};

const choices: ChoiceRow[] = [
  ['2', 'Cheese Sticks', '070_527RX_SIZE185O'],
  ['44', '8 Boneless Wings', wings('515BO', '4608P')],
  ['140', 'Pizza 1', boxPizza('992TB'), { fullName: 'Triple Box Pizza' }],
  ['143', 'Pizza 2', boxPizza('992TB'), { fullName: '2nd Triple Box Pizza', order: 'reversed' }],
  ['3', 'Breadsticks', '070_526BX_SIZE996DX'],
  ['66', 'Drink', anyDrink, { fullName: 'Bottled Drink' }],
  ['29', 'Lg 1-Top', plainPizza(1, '060L'), { fullName: 'Large 1-Topping Pizza' }],
  ['30', '2nd Lg 1-Top', plainPizza(1, '060L'), { fullName: 'Large 1-Topping Pizza', order: 'reversed' }],
  ['58', 'Large 2-Topping Pizza', plainPizza(2, '060L')],
  [
    '340',
    '2nd Lg 2-Top',
    plainPizza(2, '060L'),
    { fullName: '2nd Large 2-Topping Pizza', order: 'reversed' },
  ],
  ['61', 'Large, Any Recipe', anyLargePizza, { fullName: 'Large Pizza, Any Recipe', order: 'tavernLast' }],
  ['17', 'Large Pizza 1', anyLargePizza, { fullName: 'Any Large Pizza', order: 'reversed' }],
  ['54', 'Large Pizza 2', anyLargePizza, { fullName: '2nd Large Pizza' }],
  ['285', 'Large Pizza 3', anyLargePizza, { fullName: '3rd Large Pizza', order: 'tavernLast' }],
  ['62', 'Party Pizza 1', anyLargePizza, { only: '311016' }],
  ['63', 'Party Pizza 2', anyLargePizza, { order: 'reversed', only: '311016' }],
  ['64', 'Party Pizza 3', anyLargePizza, { order: 'tavernLast', only: '311016' }],
  ['65', 'Party Pizza 4', anyLargePizza, { only: '311016' }],
  ['186', 'Large 3-Topping Golden Pan Pizza', plainPizza(3, '060L', '015P')],
  ['288', 'Large Pizza, Any Toppings', plainPizza(11, '060L')],
  ['289', 'Medium Pizza, Any Toppings', plainPizza(11, '050M')],
  ['344', 'Medium Pizza 1', plainPizza(2, '050M'), { only: '311016' }],
  ['346', 'Medium Pizza 2', plainPizza(2, '050M'), { order: 'reversed', only: '311016' }],
  ['41', 'Medium 2-Topping Pizza', plainPizza(2, '050M')],
  ['43', 'Medium 3-Topping Pizza', plainPizza(3, '050M')],
  ['400', 'Large Tollan Pizza', '001_129S_SIZE060L_.*'],
  [
    '401',
    'Large Pepperoni Zestor’s Pizza',
    '001_107PL_SIZE060L_.*',
    { fullName: 'Large Pepperoni Zestor’s<sup>&reg;</sup> Pizza' },
  ],
  ['402', 'Large Tavern Pizza', '001_(65.*|010BCYO2T)_SIZE060L_BASE435TV'],
  ['284', 'Personal Pizza', plainPizza(2, '964MH'), { fullName: 'Personal 2-Topping Pizza' }],
  ['142', 'Pizza 1', boxPizza('997BD'), { fullName: 'Tablora Pizza' }],
  ['382', 'Pizza 2', boxPizza('997BD'), { fullName: '2nd Tablora Pizza', order: 'reversed' }],
  [
    '172',
    'New York Pizza',
    '001_(107PL|010BCYO1T)_SIZE133XT_BASE451NY',
    { fullName: 'Extra Large New York Pizza' },
  ],
  ['990', '8 More Boneless Wings', wings('515BO', '4608P'), { order: 'reversed' }],
  ['45', '8 Traditional Wings', wings('831TD', '4608P')],
  ['213', '16 Traditional Wings', wings('831TD', '4616')],
  ['214', '16 Boneless Wings', wings('515BO', '4616')],
  ['215', '24 Boneless Wings', wings('515BO', '4624')],
  ['162', 'Boneless Wings', wings('515BO', '997BD'), { fullName: 'Tablora Boneless Wings' }],
  ['231', 'Traditional Wings', wings('831TD', '997BD'), { fullName: 'Tablora Traditional Wings' }],
  ['163', '4 Boneless Wings', wings('515BO', '964MH')],
  ['164', '4 Traditional Wings', wings('831TD', '964MH')],
  ['46', 'Ardelo Fries', fries('552O')],
  ['585', 'Ardelo Fries, Double', fries('553DO'), { fullName: 'Ardelo Fries' }],
  ['201', 'Dipping Cup', dips('87.*')],
  ['825', '1st Dip', dips('871AN|872RN|873BC')],
  ['826', '2nd Dip', dips('871AN|872RN|873BC'), { order: 'reversed' }],
  ['801', 'Ranch Dipping Cup', dips('872RN'), { only: '311016' }],
  ['803', 'Marinara Dipping Cup', dips('871AN'), { only: '311016' }],
  ['701', 'Dip for the Crusts', dips('871AN|874GB'), { only: '311016' }],
  ['702', 'Dip for the Wings', dips('872RN|873BC|876BM'), { only: '311016' }],
  ['703', 'Dip for the Breadsticks', dips('871AN|872RN'), { only: '311016' }],
  ['357', 'Drink', anyDrink, { fullName: 'Bottled Drink', order: 'reversed' }],
  ['10', 'Baked Pasta', '060_.*_SIZE997BD'],
  ['4', 'Garlic Breadsticks', '070_525BS_SIZE185O'],
  ['5', 'Roasted Garlic Knots', '070_843RG_SIZE185O'],
  ['31', 'Double Chocolate Brownie', '080_830CB_SIZE185O'],
  ['32', 'Giant Chocolate Chip Cookie', '080_800CC_SIZE185O'],
];

export function buildBundleChoices(store: MenuStore, variantCodes: readonly string[]) {
  return choices
    .filter(([, , , more]) => !more?.only || more.only === store)
    .map(([choiceCode, name, variants, more]) => {
      const pattern = new RegExp(
        `^variant_CLSS${typeof variants === 'string' ? variants : variants[store]}$`,
      );
      const offered = inOrder(
        variantCodes.filter((code) => pattern.test(code)),
        more?.order,
      );
      const ownName = store === '317022' ? (more?.fullName ?? name) : name;
      return {
        name: ownName,
        products: [],
        variants: offered.map((variantCode) => ({
          upcharge: usd(upcharge(variantCode, offered, store)),
          variantCode,
        })),
        brandTags: [],
        choiceCode,
        metafields: [],
        privateMetafields: [],
        isFixedPriceAllocation: false,
        ...(prompts(choiceCode, store) && { displayText: prompt(offered[0] ?? '') ?? ownName }),
      };
    }) satisfies KorvuBundleChoice[];
}

function inOrder(codes: string[], order?: 'reversed' | 'tavernLast'): string[] {
  if (order === 'reversed') return codes.reverse();
  if (!order) return codes;
  const onTavernCrust = (code: string) => code.endsWith('_BASE435TV');
  return [...codes.filter((code) => !onTavernCrust(code)), ...codes.filter(onTavernCrust)];
}

/** A large pizza costs more on some crusts, and the pizza of a box costs more if it is one of the recipes. */
function upcharge(variantCode: string, offered: readonly string[], store: MenuStore): number {
  if (/_BASE917RP$/.test(variantCode)) return variantCode.includes('010BCYO') ? 0 : 300;
  if (!variantCode.includes('_SIZE060L_') || offered.length === 1) return 0;
  if (variantCode.endsWith('_BASE431S')) return 300;
  if (variantCode.endsWith('_BASE015P')) return store === '311016' ? 200 : 100;
  return 0;
}

const withoutPrompt = ['46', '66', '186', '213'];

function prompts(choiceCode: string, store: MenuStore): boolean {
  return store === '311016' ? choiceCode === '3' || choiceCode === '58' : !withoutPrompt.includes(choiceCode);
}

function prompt(variantCode: string): string | undefined {
  return promptsByVariant.find(([pattern]) => pattern.test(variantCode))?.[1];
}

const promptsByVariant: [variants: RegExp, prompt: string][] = [
  [/^variant_CLSS001_/, 'Build your pizza'],
  [/^variant_CLSS010_522S_/, 'Choose your fries'],
  [/^variant_CLSS010_/, 'Pick your wings'],
  [/^variant_CLSS060_/, 'Pick your pasta'],
  [/^variant_CLSS03/, 'Pick your drink'],
];
