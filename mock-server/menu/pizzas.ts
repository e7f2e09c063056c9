import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import { Amount } from './modifierWeights';
import type { ProductRow, VariantRow } from './productRecords';
import {
  excluded,
  includedUnits,
  longNutrition,
  preselected,
  priced,
  pricedAmount,
  slotEntry,
  variantCodeOf,
} from './productRecords';
import { tavernCampaign } from './records';

const pizzaClass = 'CLSS001P';
const tavernCrust = 'BASE435TV';
const maxToppings = 11;

/** A size with its crust, "SIZE060L BASE020H"; what a specialty pizza costs in it; calories of a plain slice. */
const pairs: Record<string, [price: number, calories: number]> = {
  'SIZE020P BASE015P': [849, 150],
  'SIZE050M BASE020H': [1779, 210],
  'SIZE050M BASE010T': [1779, 170],
  'SIZE050M BASE015P': [1939, 230],
  'SIZE050M BASE435TV': [1779, 90],
  'SIZE060L BASE020H': [2079, 270],
  'SIZE060L BASE010T': [2079, 220],
  'SIZE060L BASE015P': [2249, 310],
  'SIZE060L BASE435TV': [2079, 120],
  'SIZE060L BASE431S': [2469, 360],
  'SIZE210RG BASE917RP': [1299, 240],
  'SIZE992TB BASE917RP': [1099, 240],
  'SIZE997BD BASE917RP': [1199, 240],
  'SIZE050M BASE970TH': [1929, 220],
  'SIZE050M BASE971N': [1929, 230],
  'SIZE050M BASE972HN': [1929, 240],
  'SIZE133XT BASE451NY': [2449, 330],
  'SIZE964MH BASE015P': [799, 150],
  'SIZE050M BASE701GF': [1999, 160],
  'SIZE050M BASE558CL': [1999, 140],
  'SIZE170HT BASE941HP': [1599, 210],
};

const mediumCrusts = ['SIZE050M BASE015P', 'SIZE050M BASE020H', 'SIZE050M BASE010T', 'SIZE050M BASE435TV'];
const largeCrusts = [
  'SIZE060L BASE015P',
  'SIZE060L BASE020H',
  'SIZE060L BASE010T',
  'SIZE060L BASE435TV',
  'SIZE060L BASE431S',
];
const boxes = ['SIZE210RG BASE917RP', 'SIZE992TB BASE917RP', 'SIZE997BD BASE917RP'];
const usual = ['SIZE020P BASE015P', ...mediumCrusts, ...largeCrusts, ...boxes];
const flavoredEdges = ['SIZE050M BASE970TH', 'SIZE050M BASE971N', 'SIZE050M BASE972HN'];
const newYork = 'SIZE133XT BASE451NY';
const vellBox = 'SIZE964MH BASE015P';

/** These sizes are baked for the boxes of deals and never sold by themselves. */
const boxSizes = /^SIZE(210RG|992TB|997BD|964MH) /;

/** Store 317022 doesn't sell these few. */
const notAt317022 = new Set([
  'variant_CLSS001_128SS_SIZE020P_BASE015P',
  'variant_CLSS001_128SS_SIZE133XT_BASE451NY',
  'variant_CLSS001_092ML_SIZE050M_BASE972HN',
]);

type Recipe = {
  part: string;
  name: string;
  toppings: string;
  text: string;
  sauce?: string;
  /** Beyond what the usual recipe costs, in cents. */
  dearer?: number;
  pairs?: string[];
  /** Set where the recipe doesn't come large on the usual crust of its line. */
  defaultPair?: string;
  line?: 'Tavern';
  legalText?: null;
  dealsOnly?: true;
  only?: MenuStore;
};

const withoutBoxes = usual.filter((pair) => !boxSizes.test(pair));

const recipes: Recipe[] = [
  {
    part: '220P',
    name: 'Classic Cheese Pizza',
    dearer: -480,
    toppings: '',
    text: 'Whole-milk mozzarella, melted to the edge over classic marinara. Nothing to hide behind.',
    pairs: [...usual.filter((pair) => !pair.startsWith('SIZE99')), 'SIZE170HT BASE941HP'],
    only: '317022',
  },
  {
    part: '107PL',
    name: 'Pepperoni Zestor’s® Pizza',
    toppings: '012P',
    text: 'Pepperoni from crust to crust, crisp at the edges, over mozzarella and classic marinara.',
    pairs: [...usual, ...flavoredEdges, newYork, vellBox],
  },
  {
    part: '092ML',
    name: 'Meat Zestor’s® Pizza',
    dearer: 100,
    toppings: '012P 025IS 013H 026BN 023PK 024B',
    text: 'Pepperoni, Italian sausage, ham, bacon, pork and beef. Bring an appetite.',
    pairs: [...usual, ...flavoredEdges, newYork, vellBox],
  },
  {
    part: '129S',
    name: 'Tollan Pizza',
    toppings: '012P 023PK 024B 049M 019O 018GP',
    text: 'The one the house is proud of: pepperoni, pork, beef, mushrooms, onions and fresh green peppers.',
    pairs: [...usual, ...flavoredEdges, newYork, vellBox],
  },
  {
    part: '128SS',
    name: 'Super Tollan Pizza',
    dearer: 200,
    toppings: '012P 013H 023PK 024B 025IS 049M 019O 018GP 016BO',
    text: 'Everything on a Tollan, then ham, Italian sausage and black olives on top.',
    pairs: [...usual, ...flavoredEdges, newYork],
  },
  {
    part: '656UL',
    name: 'The Ultimate Tavern Pizza',
    dearer: -80,
    toppings: '031PP 025IS 064CO 065RP 040BA',
    text: 'Cupping pepperoni, Italian sausage, caramelized onions, roasted red and banana peppers, cut in squares.',
    line: 'Tavern',
    legalText: null,
  },
  {
    part: '657DP',
    name: 'Double Pepperoni Tavern Pizza',
    dearer: -130,
    toppings: '031PP 012P',
    text: 'Classic pepperoni under cups of crisp, charred pepperoni on a cracker-thin crust.',
    line: 'Tavern',
  },
  {
    part: '658SP',
    name: 'Sausage & Peppers Tavern Pizza',
    dearer: -130,
    toppings: '025IS 018GP 064CO',
    text: 'Fennel sausage, green peppers and sweet onions, the way the corner tavern does it.',
    line: 'Tavern',
  },
  {
    part: '659HP',
    name: 'Ham & Pickle Tavern Pizza',
    dearer: -80,
    toppings: '013H 969DP 026BN',
    text: 'Slow-roasted ham, hickory bacon and dill pickles over creamy garlic parmesan. Trust us.',
    sauce: '726GL',
    line: 'Tavern',
    pairs: usual.filter((pair) => !/BASE431S|SIZE992TB/.test(pair)),
  },
  {
    part: '110VZ',
    name: 'Veggie Zestor’s® Pizza',
    dearer: -100,
    toppings: '049M 019O 018GP 066GT 016BO',
    text: 'Mushrooms, onions, fresh green peppers, grape tomatoes and black olives. Meat won’t be missed.',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '112HS',
    name: 'Hawaiian Sunset Pizza',
    toppings: '013H 017PI 026BN',
    text: 'Sweet pineapple, slow-roasted ham and hickory bacon. Yes, it belongs on pizza.',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '114BC',
    name: 'Smokehouse Chicken Pizza',
    toppings: '252K 026BN 019O',
    text: 'Grilled chicken, bacon and onions over smoky barbecue sauce.',
    sauce: '724BS',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '116CP',
    name: 'Chicken Bacon Parmesan Pizza',
    toppings: '252K 026BN 066GT',
    text: 'Grilled chicken, bacon and grape tomatoes over creamy garlic parmesan sauce.',
    sauce: '726GL',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '118FC',
    name: 'Firecracker Pizza',
    dearer: 50,
    toppings: '012P 025IS 020J 040BA',
    text: 'Pepperoni, Italian sausage, jalapeños and banana peppers over fiery marinara.',
    sauce: '750YM',
    pairs: [...usual, ...flavoredEdges],
  },
  {
    part: '120PS',
    name: 'Philly Steak Pizza',
    dearer: 150,
    toppings: '052CS 064CO 018GP 267GM',
    text: 'Shaved steak, caramelized onions, green peppers and garlic mushrooms over creamy garlic parmesan.',
    sauce: '726GL',
    pairs: withoutBoxes,
  },
  {
    part: '122MG',
    name: 'Margherita Pizza',
    dearer: -300,
    toppings: '066GT',
    text: 'Grape tomatoes, mozzarella and a lot of restraint.',
    pairs: [...withoutBoxes.slice(1), newYork],
  },
  {
    part: '124GK',
    name: 'Greek Garden Pizza',
    dearer: -100,
    toppings: '028GO 016BO 065RP 019O',
    text: 'Green and black olives, roasted red peppers and onions with oregano.',
    pairs: withoutBoxes.slice(1),
  },
  {
    part: '554CA',
    name: 'Cauli Garden Pizza',
    toppings: '267GM 065RP 066GT',
    text: 'A crisp cauliflower crust with garlic mushrooms, roasted red peppers and grape tomatoes.',
    pairs: ['SIZE050M BASE558CL'],
    defaultPair: 'SIZE050M BASE558CL',
  },
  {
    part: '553CC',
    name: 'Cauli Pepperoni Pizza',
    toppings: '012P',
    text: 'Our crisp cauliflower crust under a full layer of pepperoni.',
    pairs: ['SIZE050M BASE558CL'],
    defaultPair: 'SIZE050M BASE558CL',
  },
  {
    part: '557GF',
    name: 'Gluten-Free Pepperoni Pizza',
    toppings: '012P',
    text: 'Pepperoni and mozzarella on a gluten-free crust, baked on its own tray.',
    pairs: ['SIZE050M BASE701GF'],
    defaultPair: 'SIZE050M BASE701GF',
  },
  {
    part: '564HS',
    name: 'Hot Honey Sausage Pizza',
    toppings: '025IS 020J 064CO',
    text: 'Italian sausage, jalapeños and caramelized onions with a drizzle of hot honey.',
    pairs: [...largeCrusts.slice(0, 4), 'SIZE992TB BASE917RP'],
    dealsOnly: true,
    only: '311016',
  },
];

/** The recipes that a deal's large pizza and the pizzas of its boxes can be. */
export const dealRecipes =
  '107PL 092ML 129S 128SS 656UL 657DP 658SP 659HP 110VZ 112HS 114BC 116CP 118FC 564HS'.split(' ');

export function buildPizzaRows(store: MenuStore): ProductRow[] {
  return [...createYourOwn(store), ...rowsOf(store, recipes).map((recipe) => specialty(recipe, store))];
}

function specialty(recipe: Recipe, store: MenuStore): ProductRow {
  const code = `${pizzaClass}|PROD${recipe.part}`;
  const toppings = recipe.toppings.split(' ').filter(Boolean);
  const usualCrust = recipe.line === 'Tavern' ? tavernCrust : 'BASE020H';
  return {
    code,
    name: recipe.name,
    options: ['option_pizza_crust', 'option_pizza_size'],
    variants: (recipe.pairs ?? usual)
      .filter((pair) => store === '311016' || !notAt317022.has(variantCodeOf(code, ...sizeAndCrust(pair))))
      .map((pair) => {
        const variant = pizzaVariant(pair, toppings, toppings.length, recipe.sauce);
        return {
          ...variant,
          price: variant.price + dearer(recipe, variant.size),
          soldAs: recipe.dealsOnly ? 'bundlesOnly' : variant.soldAs,
        };
      }),
    description: recipe.text,
    pictures: 'all',
    legalText: recipe.legalText,
    promoTags: ['4 All Specialties', '103 All Pizzas'],
    brandTags: recipe.line ? [tavernCampaign] : [],
    defaultVariant: recipe.defaultPair ?? `SIZE060L ${usualCrust}`,
  };
}

/** Half as much on the small sizes. */
function dearer({ dearer = 0 }: Recipe, size: string): number {
  return size === 'SIZE050M' || size === 'SIZE060L' || size === 'SIZE133XT' ? dearer : dearer / 2;
}

function pizzaVariant(pair: string, toppings: string[], included: number, sauce?: string): VariantRow {
  const [size, crust] = sizeAndCrust(pair);
  const [price, calories] = priceAndCalories(pair);
  const slots = [
    slotEntry('slot_pizza_toppings', [0, maxToppings], [], includedUnits(included, toppingPrice(size))),
    slotEntry('slot_pizza_preferences', [0, 1]),
    slotEntry('slot_pizza_sauce', [0, 1]),
    cheeseEntry(),
  ];
  return {
    size,
    other: crust,
    price,
    slots: crust === tavernCrust ? cheeseFirst(slots) : slots,
    defaults: [
      ...comesWith(crust, sauce),
      ...toppings.map((topping) => preselected('slot_pizza_toppings', `${pizzaClass}|TOPP${topping}`)),
    ],
    soldAs: boxSizes.test(pair) ? 'bundlesOnly' : undefined,
    nutrition: longNutrition(calories, crust === tavernCrust ? '16' : '8', 'slice'),
  };
}

type PlainPizza = {
  /** How many toppings the price includes; absent for the pizza that the menu sells. */
  toppings?: 1 | 2 | 3 | 5 | 11;
  prices: Record<string, number>;
  /** Its other variants are sold inside deals alone. */
  lineup?: string[];
};

const plainPizzas: PlainPizza[] = [
  {
    prices: {
      'SIZE020P BASE015P': 649,
      'SIZE050M BASE020H': 1199,
      'SIZE050M BASE010T': 1199,
      'SIZE050M BASE015P': 1359,
      'SIZE050M BASE435TV': 1199,
      'SIZE050M BASE701GF': 1399,
      'SIZE050M BASE558CL': 1399,
      'SIZE060L BASE020H': 1399,
      'SIZE060L BASE010T': 1399,
      'SIZE060L BASE015P': 1569,
      'SIZE060L BASE435TV': 1399,
      'SIZE060L BASE431S': 1789,
      'SIZE133XT BASE451NY': 1749,
    },
  },
  {
    toppings: 1,
    prices: {
      'SIZE050M BASE020H': 700,
      'SIZE050M BASE010T': 700,
      'SIZE050M BASE015P': 850,
      'SIZE050M BASE435TV': 700,
      'SIZE060L BASE020H': 1199,
      'SIZE060L BASE010T': 1199,
      'SIZE060L BASE015P': 1369,
      'SIZE060L BASE435TV': 1199,
      'SIZE060L BASE431S': 1589,
      'SIZE992TB BASE917RP': 899,
      'SIZE997BD BASE917RP': 999,
      'SIZE133XT BASE451NY': 1549,
    },
    lineup: mediumCrusts,
  },
  {
    toppings: 2,
    prices: {
      'SIZE050M BASE020H': 899,
      'SIZE050M BASE010T': 899,
      'SIZE050M BASE015P': 1059,
      'SIZE050M BASE435TV': 899,
      'SIZE060L BASE020H': 1249,
      'SIZE060L BASE010T': 1249,
      'SIZE060L BASE015P': 1419,
      'SIZE060L BASE435TV': 1249,
      'SIZE060L BASE431S': 1639,
      'SIZE964MH BASE015P': 549,
    },
  },
  {
    toppings: 3,
    prices: {
      'SIZE050M BASE020H': 999,
      'SIZE050M BASE010T': 999,
      'SIZE050M BASE015P': 1159,
      'SIZE050M BASE435TV': 999,
      'SIZE060L BASE015P': 1469,
    },
  },
  {
    toppings: 5,
    prices: {
      'SIZE060L BASE020H': 1399,
      'SIZE060L BASE010T': 1399,
      'SIZE060L BASE015P': 1569,
      'SIZE060L BASE435TV': 1399,
      'SIZE060L BASE431S': 1789,
    },
  },
  {
    toppings: 11,
    prices: {
      'SIZE060L BASE015P': 1399,
      'SIZE060L BASE020H': 1229,
      'SIZE060L BASE010T': 1229,
      'SIZE060L BASE435TV': 1229,
      'SIZE060L BASE431S': 1619,
      'SIZE050M BASE015P': 1189,
      'SIZE050M BASE020H': 1029,
      'SIZE050M BASE010T': 1029,
      'SIZE050M BASE435TV': 1029,
    },
  },
];

function createYourOwn(store: MenuStore): ProductRow[] {
  return plainPizzas.map(({ toppings, prices, lineup = [] }) => ({
    code: `${pizzaClass}|PROD010B${toppings ? `_CYO${toppings}T` : ''}`,
    name: toppings === 11 ? 'CYO 11-Top Pizza' : 'Create Your Own',
    longDescription: 'Create Your Own',
    options: ['option_pizza_crust', 'option_pizza_size'],
    variants: Object.entries(prices).map(([pair, price]) => ({
      ...(toppings === 11 ? anyToppingsVariant(pair, store) : pizzaVariant(pair, [], toppings ?? 0)),
      price,
      soldAs: lineup.includes(pair) ? 'dealZestors' : toppings ? 'bundlesOnly' : undefined,
    })),
    description: 'Pick the crust, the sauce, the cheese and every topping. It’s your pizza, we only bake it.',
    pictures: 'all',
    promoTags: ['103 All Pizzas'],
    defaultVariant:
      toppings === 1 ? 'SIZE050M BASE020H' : toppings === 3 ? 'SIZE050M BASE020H' : 'SIZE060L BASE020H',
  }));
}

const sauces = (parts: string) => parts.split(' ').map((part) => `${pizzaClass}|TOPP${part}`);

/** What the stores fill in for the pizza of any toppings, which only deals sell. */
function anyToppingsVariant(pair: string, store: MenuStore): VariantRow {
  const variant = pizzaVariant(pair, [], maxToppings);
  const [size, crust] = sizeAndCrust(pair);
  const toppings = (left: ReturnType<typeof excluded>[] = []) =>
    slotEntry('slot_pizza_toppings', [0, maxToppings], left, includedUnits(maxToppings, toppingPrice(size)));

  if (store === '317022') {
    return {
      ...variant,
      slots: [
        toppings(),
        slotEntry(
          'slot_pizza_preferences',
          [0, 1],
          sauces('900DC 906WD 901SC').map((code) => priced(code, 'NONE', 0)),
        ),
        slotEntry(
          'slot_pizza_sauce',
          [0, 1],
          sauces('724BS 726GL 732SW 723HQ 721PS').map((code) => priced(code, 'WHOLE_REGULAR', 0)),
        ),
        slotEntry('slot_pizza_seasoning', [0, 1], [priced(`${pizzaClass}|TOPP9381B`, 'NONE', 0)]),
        cheeseEntry(),
      ],
    };
  }
  if (crust === tavernCrust) {
    const notOnTavern = [
      ...sauces('731MS 730R 735SY 729BE').map((code) => excluded(code, [Amount.LIGHT_SAUCE])),
      excluded(`${pizzaClass}|TOPP723HQ`, [Amount.LIGHT_SAUCE, 'WHOLE_REGULAR', Amount.EXTRA_SAUCE]),
    ];
    return {
      ...variant,
      slots: [
        cheeseEntry(),
        slotEntry('slot_pizza_sauce', [0, 1], notOnTavern),
        toppings(),
        slotEntry('slot_pizza_preferences', [0, 1]),
      ],
    };
  }
  const toastedOnions = excluded(`${pizzaClass}|TOPP988TO`, ['WHOLE_REGULAR']);
  const [, ...otherSlots] = variant.slots ?? [];
  return {
    ...variant,
    slots: [toppings(pair === 'SIZE050M BASE020H' ? [toastedOnions] : []), ...otherSlots],
  };
}

function comesWith(crust: string, sauce?: string) {
  const cheese = preselected('slot_pizza_cheese', 'modifier_pizza_cheese');
  const chosen = (part: string) => preselected('slot_pizza_sauce', `${pizzaClass}|TOPP${part}`);
  if (crust !== tavernCrust) return [chosen(sauce ?? '721PS'), cheese];
  const squares = preselected('slot_pizza_preferences', `${pizzaClass}|TOPP901SC`, 'NONE');
  return [cheese, chosen(sauce ?? '732SW'), squares];
}

function cheeseEntry() {
  const extra = pricedAmount('modifier_pizza_cheese', Amount.EXTRA_CHEESE, 245);
  return slotEntry('slot_pizza_cheese', [1, 1], [extra]);
}

function cheeseFirst<Entry>([toppings, preferences, sauce, cheese]: Entry[]): Entry[] {
  return [cheese, sauce, toppings, preferences].filter((entry) => entry !== undefined);
}

function toppingPrice(size: string): number {
  if (size === 'SIZE020P' || size === 'SIZE964MH') return 100;
  return size === 'SIZE060L' || size === 'SIZE133XT' ? 200 : 169;
}

function sizeAndCrust(pair: string): [size: string, crust: string] {
  const [size = '', crust = ''] = pair.split(' ');
  return [size, crust];
}

function priceAndCalories(pair: string): [price: number, calories: number] {
  const known = pairs[pair];
  if (!known) throw new Error(`no pizza is sold as ${pair}`);
  return known;
}
