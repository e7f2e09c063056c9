import type { MenuStore } from './menuStore';
import type { ProductRow, VariantRow } from './productRecords';
import { longNutrition, preselected, priced, shortNutrition, slotEntry } from './productRecords';
import { modifiersOfSlot } from './slots';

/** Wings, fries and everything else from the Ardelo kitchen. */

const ardeloClass = 'CLSS010WS';

export const wingFlavors = [
  'PROD137BM',
  'PROD136B',
  'PROD138BH',
  'PROD018HQ',
  'PROD024GP',
  'PROD142SW',
  'PROD146SY',
  'PROD130LP',
  'PROD143C',
  'PROD126NK',
];

type WingSize = [size: string, boneless: number, traditional: number, soldAs?: VariantRow['soldAs']];

const wingSizes: WingSize[] = [
  ['SIZE4608P', 949, 1149],
  ['SIZE4616', 1749, 2099],
  ['SIZE4624', 2449, 2949],
  ['SIZE4648', 4599, 5499],
  ['SIZE4606P', 700, 0, 'dealZestors'],
  ['SIZE997BD', 849, 1049, 'bundlesOnly'],
  ['SIZE964MH', 449, 549, 'bundlesOnly'],
];

/** Calories of one wing by flavor, boneless; a bone-in wing has a few more. */
const flavorCalories: Record<string, number> = {
  PROD018HQ: 100,
  PROD024GP: 120,
  PROD142SW: 95,
  PROD126NK: 75,
};

function wings(
  store: MenuStore,
  part: string,
  name: string,
  style: 'boneless' | 'traditional',
  description: string,
): ProductRow {
  return {
    code: `${ardeloClass}|BASE${part}`,
    name,
    options: ['wing_flavor', 'wing_size'],
    variants: wingSizes.flatMap(([size, boneless, traditional, soldAs]) => {
      const price = style === 'boneless' ? boneless : traditional;
      if (!price) return [];
      return wingFlavors.map((other) => ({
        size,
        other,
        price,
        slots: [
          slotEntry('slot_ardelo_wings_dip_cup', [0, 2]),
          slotEntry('slot_ardelo_extra_dip_sauce', [0, 10], extraDips(store)),
        ],
        soldAs,
        nutrition: longNutrition(
          (flavorCalories[other] ?? 85) + (style === 'boneless' ? 0 : 15),
          pieces[size] ?? '6',
          'wing',
          'wings',
          name,
          [longNutrition(220, '1', 'dip', 'dip')],
        ),
      }));
    }),
    description,
    pictures: 'all',
    defaultVariant: 'SIZE4608P PROD137BM',
  };
}

const pieces: Record<string, string> = {
  SIZE4608P: '8',
  SIZE4616: '16',
  SIZE4624: '24',
  SIZE4648: '48',
  SIZE997BD: '8',
  SIZE964MH: '4',
};

/** Every extra cup costs the same. */
const extraDips = (store: MenuStore) =>
  modifiersOfSlot(store, 'slot_ardelo_extra_dip_sauce').map((code) => priced(code, 'NONE', 99));

/** Store 311016 hasn't filled in the details of its donut bites yet. */
const donutBites = {
  '311016': { name: 'v Cinnamon Donut Bites', description: '', pictures: 'none' },
  '317022': {
    name: 'Cinnamon Donut Bites',
    description: 'Twelve warm donut bites rolled in cinnamon sugar. They don’t last long.',
  },
} as const;

const seasonings = ['PROD264FR', 'PROD266CF', 'PROD268LM'];

export const ardeloRows = (store: MenuStore): ProductRow[] => [
  wings(
    store,
    '515BO',
    'Boneless Wings',
    'boneless',
    'All-white-meat chicken, breaded, fried crisp and tossed in the sauce or rub you pick.',
  ),
  wings(
    store,
    '831TD',
    'Traditional Wings',
    'traditional',
    'Bone-in wings, roasted and fried until the skin crackles, then tossed to order.',
  ),
  {
    code: `${ardeloClass}|BASE522S`,
    name: 'Ardelo Fries',
    options: ['fries_seasoning', 'ardelo_size'],
    variants: (
      [
        ['SIZE552O', 399, '1'],
        ['SIZE553DO', 699, '2'],
      ] as const
    ).flatMap(([size, price, servings]) =>
      seasonings.map((other) => ({
        size,
        other,
        price,
        slots: [slotEntry('slot_ardelo_fries_options', [0, 1])],
        nutrition: shortNutrition(360, servings, 'order', 'orders'),
      })),
    ),
    description: 'Skin-on fries, double-fried for crunch and shaken with seasoning while they’re hot.',
    pictures: 'all',
  },
  {
    code: `${ardeloClass}|PROD911CB`,
    ...donutBites[store],
    options: ['ardelo_base', 'ardelo_size'],
    variants: [
      {
        size: 'SIZE835TT',
        other: 'BASE524DN',
        price: 700,
        soldAs: 'dealZestors',
        nutrition: shortNutrition(70, '12', 'bite', 'bites'),
      },
    ],
    promoTags: ['70 Deal Zestors Prods'],
  },
  {
    code: `${ardeloClass}|PROD915GD`,
    name: 'Glazed Donut Holes',
    options: ['ardelo_base', 'ardelo_size'],
    variants: [
      {
        size: 'SIZE552O',
        other: 'BASE524DN',
        price: 549,
        nutrition: shortNutrition(65, '10', 'piece', 'pieces'),
      },
    ],
    description: 'Ten pillowy donut holes under a thin sugar glaze.',
  },
  {
    code: `${ardeloClass}|PROD033XD`,
    name: 'Ardelo Dips',
    options: ['ardelo_base', 'ardelo_size'],
    variants: [
      {
        size: 'SIZE552O',
        other: 'BASE522S',
        price: 99,
        slots: [slotEntry('slot_ardelo_extra_dip_sauce', [1, 1], extraDips(store))],
        defaults: [preselected('slot_ardelo_extra_dip_sauce', `${ardeloClass}|TOPP938RN`, 'NONE')],
      },
    ],
    description: 'A cup of any Ardelo sauce, for dunking wings, fries and crusts.',
  },
];
