/*
 * Describes the slots of the menu, meaning the groups of modifiers a customer can choose from, and
 * expands them for one store. `slotRows` holds the data in short form, with class, weights and
 * store limits stated once where possible. `buildSlots` resolves these defaults, drops modifiers
 * that belong to another store and writes the full codes. `modifiersOfSlot` reads its result, so
 * other menu sections get the same codes in the same order as the slot itself.
 */
import type { KorvuSlot } from 'client-core';
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import { Amount } from './modifierWeights';
import { privateMetafield } from './records';

const { EXTRA_CHEESE, EXTRA_SAUCE, LIGHT_CHEESE, LIGHT_SAUCE, NO_CHEESE } = Amount;
const REGULAR = 'WHOLE_REGULAR';

/**
 * For modifiers without an amount or a side of the pizza. It's also the fallback when neither the
 * modifier nor its slot gives weights.
 */
const chosenOrNot = ['NONE'];
/**
 * `inMenuOrder` recognizes this very array, not its content. Pass it on as it is: a copy with the
 * same strings would no longer be rotated.
 */
const placements = [
  'LEFT_EXTRA',
  'LEFT_REGULAR',
  'RIGHT_EXTRA',
  'RIGHT_REGULAR',
  'WHOLE_EXTRA',
  'WHOLE_REGULAR',
];

type SlotRow = {
  /**
   * Looked up by exact match, including the space that one of the codes contains.
   */
  code: string;
  name: string;
  /** Modifier codes without their class, in menu order. A modifier with its own weights is a pair. */
  modifiers: (string | [code: string, weights: string[], only?: MenuStore])[];
  /** The class of all modifiers in the slot. The cheese has none. */
  class?: string;
  /**
   * Applies to the modifiers that don't bring their own weights.
   */
  weights?: string[];
  /** Set if the app doesn't offer the slot: whether the other ordering channels do. */
  onlyElsewhere?: 'Y' | 'N';
  /**
   * Limits the whole slot to one store, while the third value of a modifier's entry limits just
   * that modifier.
   */
  only?: MenuStore;
};

/**
 * The return type is spelled out because the array would otherwise be inferred as a plain list of
 * mixed values, which doesn't fit the entries of `modifiers`.
 */
const only311016 = (code: string, weights: string[]): [string, string[], MenuStore] => [
  code,
  weights,
  '311016',
];

/**
 * The order of slots and of modifiers carries over to the menu. Inserting a topping also shifts
 * the position of those after it, and with it the order of their weights.
 */
const slotRows: SlotRow[] = [
  {
    code: 'slot_pizza_melt_sauce',
    name: 'Pizza Melt Sauce',
    class: 'CLSS001P',
    weights: [LIGHT_SAUCE, REGULAR, EXTRA_SAUCE],
    modifiers: ['TOPP724BS', 'TOPP726GL'],
  },
  {
    code: 'slot_appetizer_dip_cup',
    name: 'Appetizer Dip Cup',
    class: 'CLSS070A',
    modifiers: [
      only311016('TOPP991BG', chosenOrNot),
      'TOPP982FR',
      'TOPP956G',
      'TOPP954BC',
      ['TOPP955SA', chosenOrNot, '317022'],
      'TOPP966S',
      'TOPP957XI',
      'TOPP953M',
      'TOPP963HQ',
      'TOPP952RN',
      'TOPP961BM',
    ],
  },
  {
    code: 'slot_dessert_dip_cup',
    name: 'Dessert Dip Cup',
    class: 'CLSS080D',
    modifiers: ['TOPP538EI'],
    only: '317022',
  },
  {
    code: 'slot_appetizer_topping',
    name: 'Appetizer Topping',
    class: 'CLSS070A',
    modifiers: ['TOPP537GM', 'TOPP9391B', 'TOPP9402S', 'TOPP131C', 'TOPP243CH', 'TOPP506BA'],
    onlyElsewhere: 'Y',
  },
  {
    code: 'slot_pizza_melt_cheese',
    name: 'Pizza Melt Cheese',
    weights: [NO_CHEESE, REGULAR],
    modifiers: ['modifier_pizza_cheese'],
  },
  {
    code: 'slot_pizza_toppings',
    name: 'Pizza Toppings',
    class: 'CLSS001P',
    weights: placements,
    modifiers: [
      'TOPP052CS',
      'TOPP031PP',
      'TOPP012P',
      'TOPP026BN',
      'TOPP025IS',
      'TOPP013H',
      'TOPP252K',
      'TOPP024B',
      'TOPP023PK',
      'TOPP064CO',
      'TOPP066GT',
      'TOPP065RP',
      'TOPP267GM',
      'TOPP969DP',
      'TOPP049M',
      'TOPP019O',
      'TOPP017PI',
      'TOPP016BO',
      'TOPP018GP',
      'TOPP028GO',
      'TOPP040BA',
      'TOPP020J',
      only311016('TOPP058SK', placements),
      only311016('TOPP988TO', [REGULAR]),
    ],
  },
  {
    code: 'slot_carryout_drinks_preference',
    name: 'Carryout Drinks Preference',
    class: 'CLSS032CB',
    modifiers: ['TOPP159ST', 'TOPP124DR', 'TOPP121PE', 'TOPP122DP', 'TOPP127A', 'TOPP123MD'],
    onlyElsewhere: 'N',
  },
  {
    code: 'slot_appetizer_dip_cup_bundle',
    name: 'Appetizer Dip Cup - Bundle',
    class: 'CLSS070A',
    modifiers: ['TOPP943PE', 'TOPP938CN', 'TOPP936UR'],
    onlyElsewhere: 'Y',
    only: '311016',
  },
  {
    code: 'slot_v appetizer_dip_cup',
    name: 'v Appetizer Dip Cup',
    class: 'CLSS070A',
    modifiers: ['TOPP953M'],
    onlyElsewhere: 'Y',
  },
  {
    code: 'slot_ardelo_wings_dip_cup',
    name: 'Ardelo Wings Dip Cup',
    class: 'CLSS010WS',
    modifiers: ['TOPP665SS', 'TOPP937BC', 'TOPP938RN', 'TOPP939M'],
    onlyElsewhere: 'N',
  },
  {
    code: 'slot_pasta_side_item',
    name: 'Pasta Side Item',
    class: 'CLSS060PS',
    modifiers: ['TOPP654CS'],
  },
  {
    code: 'slot_pizza_sauce',
    name: 'Pizza Sauce',
    class: 'CLSS001P',
    modifiers: [
      ['TOPP750YM', [EXTRA_SAUCE, LIGHT_SAUCE, REGULAR]],
      ['TOPP724BS', [EXTRA_SAUCE, LIGHT_SAUCE, REGULAR]],
      ['TOPP726GL', [LIGHT_SAUCE, REGULAR, EXTRA_SAUCE]],
      ['TOPP732SW', [LIGHT_SAUCE, REGULAR, EXTRA_SAUCE]],
      only311016('TOPP731MS', [LIGHT_SAUCE]),
      only311016('TOPP730R', [LIGHT_SAUCE]),
      only311016('TOPP735SY', [LIGHT_SAUCE]),
      only311016('TOPP729BE', [LIGHT_SAUCE]),
      only311016('TOPP722PT', [LIGHT_SAUCE]),
      ['TOPP723HQ', [LIGHT_SAUCE, REGULAR, EXTRA_SAUCE]],
      ['TOPP721PS', [LIGHT_SAUCE, EXTRA_SAUCE, REGULAR]],
      only311016('TOPP968PR', [LIGHT_SAUCE]),
    ],
  },
  {
    code: 'slot_pizza_preferences',
    name: 'Pizza Preferences',
    class: 'CLSS001P',
    modifiers: ['TOPP900DC', 'TOPP906WD', 'TOPP901SC'],
    onlyElsewhere: 'Y',
  },
  {
    code: 'slot_pizza_melt_seasoning',
    name: 'Pizza Melt Seasoning',
    class: 'CLSS001P',
    modifiers: [['TOPP971HD', chosenOrNot, '317022'], 'TOPP9381B'],
    onlyElsewhere: 'N',
  },
  {
    code: 'slot_pizza_seasoning',
    name: 'Pizza Seasoning',
    class: 'CLSS001P',
    modifiers: ['TOPP971HD', 'TOPP9381B'],
    onlyElsewhere: 'Y',
    only: '317022',
  },
  {
    code: 'slot_ardelo_extra_dip_sauce',
    name: 'Ardelo Extra Dip Sauce',
    class: 'CLSS010WS',
    modifiers: [
      only311016('TOPP996BS', chosenOrNot),
      'TOPP967GP',
      'TOPP975CU',
      'TOPP983LM',
      'TOPP937BC',
      'TOPP938RN',
      'TOPP939M',
      'TOPP962BM',
      'TOPP963BH',
      'TOPP964B',
      'TOPP965HQ',
      'TOPP968SC',
      'TOPP977YG',
    ],
  },
  {
    code: 'slot_pizza_cheese',
    name: 'Pizza Cheese',
    weights: [LIGHT_CHEESE, EXTRA_CHEESE, NO_CHEESE, REGULAR],
    modifiers: ['modifier_pizza_cheese'],
  },
  {
    code: 'slot_ardelo_fries_options',
    name: 'Ardelo Fries Options',
    class: 'CLSS010WS',
    modifiers: ['TOPP972K'],
    onlyElsewhere: 'Y',
  },
];

export function buildSlots(store: MenuStore) {
  // `satisfies` checks the result against `KorvuSlot` but keeps the more exact inferred type for
  // callers.
  return rowsOf(store, slotRows).map((slot) => ({
    name: slot.name,
    slotCode: slot.code,
    brandTags: [],
    modifiers: slot.modifiers.flatMap((entry, position) => {
      // A plain string is wrapped in an array so that both forms can be unpacked alike; `weights`
      // and `only` are then undefined.
      const [code, weights, only] = typeof entry === 'string' ? [entry] : entry;
      // An empty array makes `flatMap` leave the modifier out. `position` still counts it, so the
      // modifiers after it have the same weight order at each store.
      if (only && only !== store) return [];
      return [
        {
          weights: inMenuOrder(weights ?? slot.weights ?? chosenOrNot, position),
          modifierCode: slot.class ? `${slot.class}|${code}` : code,
        },
      ];
    }),
    metafields: [],
    privateMetafields: slot.onlyElsewhere ? accessPoints(slot.onlyElsewhere) : [],
  })) satisfies KorvuSlot[];
}

/**
 * The first two access points share one value and the web is 'N' in either case. With 'Y' the slot
 * is marked Y, Y, N; with 'N' it's N, N, N. Slots without `onlyElsewhere` get none of these
 * records.
 */
function accessPoints(elsewhere: 'Y' | 'N') {
  return [
    privateMetafield('access-point-Overflow', elsewhere),
    privateMetafield('access-point-VCC', elsewhere),
    privateMetafield('access-point-Web', 'N'),
  ];
}

/** The menu system varies the order of the placements of toppings. For sauces and cheese, the order matters. */
function inMenuOrder(weights: string[], position: number): string[] {
  // Each topping starts one placement later than the one before, and the remainder wraps around
  // after six. TOPP012P at position 2 and TOPP023PK at position 8 both start with RIGHT_EXTRA.
  // With a start of 0, the weights keep their written order.
  const start = weights === placements ? position % weights.length : 0;
  // Moves the skipped weights to the end, so none is lost, and returns a new array, which leaves
  // the shared lists untouched.
  return [...weights.slice(start), ...weights.slice(0, start)];
}

/** The codes of all modifiers in a slot at a store. */
export function modifiersOfSlot(store: MenuStore, slotCode: string): string[] {
  // Goes through `buildSlots` so that store limits and class prefixes are already applied. This
  // builds all slots for each lookup.
  const slot = buildSlots(store).find((one) => one.slotCode === slotCode);
  // A slot that isn't found for the store gives an empty list, so a mistyped code looks the same
  // as a slot without modifiers.
  return slot?.modifiers.map((modifier) => modifier.modifierCode) ?? [];
}
