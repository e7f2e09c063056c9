/*
 * Builds the pizza rows of one store: first the pizzas that customers put together, then a row for
 * each recipe that rowsOf returns. Both kinds turn a size and crust pair into a variant through
 * the same method, which sets slots, defaults, nutrition and a starting price. The callers then
 * replace that price or add to it, and settle how the variant is sold. A pair that the price table
 * doesn't know throws and ends the whole build.
 */
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import { Amount } from './modifierWeights';
import { boxSizes, mediumCrusts, priceAndCalories, sizeAndCrust, tavernCrust, usual } from './pizzaSizes';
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
import { recipes, type Recipe } from './recipes';
import { tavernCampaign } from './records';

/**
 * Begins the product codes as well as those of toppings, sauces and preferences.
 */
const pizzaClass = 'CLSS001P';
/**
 * Upper end of the toppings slot on every pizza, and also the number of units included with the
 * 11-topping one.
 */
const maxToppings = 11;

/** Variants that store 317022 doesn't sell. */
const notAt317022 = new Set([
  'variant_CLSS001_128SS_SIZE020P_BASE015P',
  'variant_CLSS001_128SS_SIZE133XT_BASE451NY',
  'variant_CLSS001_092ML_SIZE050M_BASE972HN',
]);

export function buildPizzaRows(store: MenuStore): ProductRow[] {
  return [...createYourOwn(store), ...rowsOf(store, recipes).map((recipe) => specialty(recipe, store))];
}

/**
 * Starts from the recipe's own pairs or else the usual ones. Every store but 311016 drops the
 * variants in the set above before they are built. A recipe for deals only marks all its variants
 * for bundles, whatever their size.
 */
function specialty(recipe: Recipe, store: MenuStore): ProductRow {
  const code = `${pizzaClass}|PROD${recipe.part}`;
  // The filter drops the empty strings that a doubled space would leave, which would otherwise
  // count as included toppings.
  const toppings = recipe.toppings.split(' ').filter(Boolean);
  // Matters only for the default variant: SIZE060L BASE435TV for the Tavern line and SIZE060L
  // BASE020H for others, unless the recipe names its own.
  const usualCrust = recipe.line === 'Tavern' ? tavernCrust : 'BASE020H';
  return {
    code,
    name: recipe.name,
    options: ['option_pizza_crust', 'option_pizza_size'],
    variants: (recipe.pairs ?? usual)
      .filter((pair) => store === '311016' || !notAt317022.has(variantCodeOf(code, ...sizeAndCrust(pair))))
      .map((pair) => {
        // Passing the number of toppings as the included units covers the recipe's own toppings.
        // The extra comes on top of the table's price: with an extra of 100, SIZE050M BASE020H
        // goes from 1779 to 1879 and SIZE020P BASE015P from 849 to 899.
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

/** The recipe's extra price, which is halved for small sizes. */
function dearer({ dearer = 0 }: Recipe, size: string): number {
  // Any size not named here gets half, the boxes included, so an odd extra would give a fraction.
  return size === 'SIZE050M' || size === 'SIZE060L' || size === 'SIZE133XT' ? dearer : dearer / 2;
}

function pizzaVariant(pair: string, toppings: string[], included: number, sauce?: string): VariantRow {
  const [size, crust] = sizeAndCrust(pair);
  const [price, calories] = priceAndCalories(pair);
  // Keep this order: cheeseFirst and anyToppingsVariant pick entries by position and count on the
  // toppings being first.
  const slots = [
    slotEntry('slot_pizza_toppings', [0, maxToppings], [], includedUnits(included, toppingPrice(size))),
    slotEntry('slot_pizza_preferences', [0, 1]),
    slotEntry('slot_pizza_sauce', [0, 1]),
    cheeseEntry(),
  ];
  // SIZE060L BASE435TV gives 2079, 120 calories, the count '16' and cheese as the first slot;
  // SIZE060L BASE020H gives 2079, 270 calories, '8' and the slots as listed.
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
  /** How many toppings the price includes. Absent for the pizza on the menu. */
  toppings?: 1 | 2 | 3 | 5 | 11;
  /**
   * Keyed by size and crust pair; these replace the specialty prices.
   */
  prices: Record<string, number>;
  /** The variants in the lineup. All others are sold only in deals. */
  lineup?: string[];
};

/**
 * Each key needs an entry in the price table too, even though that price is replaced, because
 * pizzaVariant looks the pair up first.
 */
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
  // `price` and `soldAs` come after the spread so that they win over the variant's own. With one
  // topping, SIZE050M BASE020H costs 700 in the lineup, while SIZE060L BASE020H costs 1199 and
  // goes to bundles. The entry without `toppings` includes none and has no suffix in its code;
  // with three the code ends in _CYO3T.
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

/**
 * Serves the preferences as well: '900DC 906WD' becomes CLSS001P|TOPP900DC and CLSS001P|TOPP906WD.
 */
const sauces = (parts: string) => parts.split(' ').map((part) => `${pizzaClass}|TOPP${part}`);

/** What each store has filled in for the pizza with any toppings, which is sold only in deals. */
function anyToppingsVariant(pair: string, store: MenuStore): VariantRow {
  // Defaults and nutrition come from here in every branch below; only the slots are replaced.
  const variant = pizzaVariant(pair, [], maxToppings);
  const [size, crust] = sizeAndCrust(pair);
  const toppings = (left: ReturnType<typeof excluded>[] = []) =>
    slotEntry('slot_pizza_toppings', [0, maxToppings], left, includedUnits(maxToppings, toppingPrice(size)));

  // Tested before the crust, so in this store the tavern crust has its toppings first too.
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
    // The first four sauces are excluded in the light amount only, 723HQ in all three amounts.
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
  // Drops the toppings entry by position, to put a new one in its place. That works because tavern
  // crusts, whose slots begin with cheese, have already returned.
  const [, ...otherSlots] = variant.slots ?? [];
  return {
    ...variant,
    slots: [toppings(pair === 'SIZE050M BASE020H' ? [toastedOnions] : []), ...otherSlots],
  };
}

function comesWith(crust: string, sauce?: string) {
  const cheese = preselected('slot_pizza_cheese', 'modifier_pizza_cheese');
  const chosen = (part: string) => preselected('slot_pizza_sauce', `${pizzaClass}|TOPP${part}`);
  // Without a sauce from the recipe it is 721PS, or 732SW on the tavern crust, which also comes
  // with 901SC chosen.
  if (crust !== tavernCrust) return [chosen(sauce ?? '721PS'), cheese];
  const squares = preselected('slot_pizza_preferences', `${pizzaClass}|TOPP901SC`, 'NONE');
  return [cheese, chosen(sauce ?? '732SW'), squares];
}

function cheeseEntry() {
  // Extra cheese costs 245 at any size, unlike toppings, whose price depends on it.
  const extra = pricedAmount('modifier_pizza_cheese', Amount.EXTRA_CHEESE, 245);
  return slotEntry('slot_pizza_cheese', [1, 1], [extra]);
}

function cheeseFirst<Entry>([toppings, preferences, sauce, cheese]: Entry[]): Entry[] {
  // Entries are taken by position, so a fifth one would be lost. The filter removes the undefined
  // left by a list shorter than four.
  return [cheese, sauce, toppings, preferences].filter((entry) => entry !== undefined);
}

function toppingPrice(size: string): number {
  if (size === 'SIZE020P' || size === 'SIZE964MH') return 100;
  // SIZE050M and the sizes of the deal boxes, except SIZE964MH above, fall through to 169, as
  // would a size that is new.
  return size === 'SIZE060L' || size === 'SIZE133XT' ? 200 : 169;
}
