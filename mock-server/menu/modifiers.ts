/*
 * Builds the modifier records of the menu from the slots that offer them and the variants that can
 * carry them. The slots decide which modifiers exist and at which weights; two tables, one for
 * toppings and one for everything else, supply names, descriptions and calories. For the nutrition
 * entries, the carrying variants are grouped by size and crust, and each group gets calories by
 * weight. A code that neither table knows stops the build with an error.
 */
import type { KorvuModifier } from 'client-core';
import { Amount } from './modifierWeights';
import {
  always,
  noDistinctAttributes,
  pascalWords,
  picture,
  privateMetafield,
  shortLabel,
  tavernCampaign,
} from './records';

/**
 * The extra amount comes first in the pair and the regular amount second, here and in the
 * arguments of meat and veggie.
 */
type Topping = { name: string; kind: 'Meats' | 'Veggies'; calories: [extra: number, regular: number] };

/**
 * Without numbers the calories are 0, not missing: such a topping still gets nutrition entries,
 * while a row in others without calories gets none.
 */
const meat = (name: string, extra = 0, regular = 0): Topping => ({
  name,
  kind: 'Meats',
  calories: [extra, regular],
});
const veggie = (name: string, extra = 0, regular = 0): Topping => ({
  name,
  kind: 'Veggies',
  calories: [extra, regular],
});

/** The calories are for a slice of a pizza with the topping on all of it. */
const toppings: Record<string, Topping> = {
  TOPP052CS: meat('Philly Steak', 20, 15),
  TOPP031PP: meat('Cup & Char Pepperoni', 50, 35),
  TOPP012P: meat('Pepperoni', 40, 30),
  TOPP026BN: meat('Hickory Bacon', 35, 25),
  TOPP025IS: meat('Italian Sausage', 45, 30),
  TOPP013H: meat('Slow-Roasted Ham', 15, 10),
  TOPP252K: meat('Grilled Chicken', 15, 10),
  TOPP024B: meat('Beef', 40, 25),
  TOPP023PK: meat('Pork', 40, 25),
  TOPP064CO: veggie('Caramelized Onions', 7, 5),
  TOPP066GT: veggie('Grape Tomatoes'),
  TOPP065RP: veggie('Roasted Red Peppers', 7, 5),
  TOPP267GM: veggie('Garlic Mushrooms', 7, 5),
  TOPP969DP: veggie('Dill Pickles'),
  TOPP049M: veggie('Mushrooms'),
  TOPP019O: veggie('Onions', 7, 5),
  TOPP017PI: veggie('Pineapple', 15, 10),
  TOPP016BO: veggie('Black Olives', 15, 10),
  TOPP018GP: veggie('Fresh Green Peppers'),
  TOPP028GO: veggie('Green Olives', 15, 10),
  TOPP040BA: veggie('Banana Peppers'),
  TOPP020J: veggie('Jalapeños'),
  TOPP058SK: veggie('Baby Spinach'),
  TOPP988TO: veggie('Crispy Toasted Onions', 20, 15),
};

/**
 * Everything other than toppings: its name, its calories (for a slice, a cup of dip or the whole order) and, for a dip,
 * a description of its taste.
 */
const others: Record<string, [name: string, calories?: number, description?: string]> = {
  modifier_pizza_cheese: ['Pizza Cheese'],

  'CLSS001P|TOPP721PS': ['Classic Marinara', 10],
  'CLSS001P|TOPP750YM': ['Fiery Marinara', 10],
  'CLSS001P|TOPP724BS': ['Smoky Barbecue', 25],
  'CLSS001P|TOPP726GL': ['Creamy Garlic Parmesan', 35],
  'CLSS001P|TOPP732SW': ['Sweet Tomato', 15],
  'CLSS001P|TOPP731MS': ['Mild Salsa', 5],
  'CLSS001P|TOPP730R': ['Buttermilk Ranch', 45],
  'CLSS001P|TOPP735SY': ['Sriracha Mayo', 45],
  'CLSS001P|TOPP729BE': ['Béchamel', 30],
  'CLSS001P|TOPP722PT': ['Basil Pesto', 40],
  'CLSS001P|TOPP723HQ': ['Honey Barbecue', 25],
  'CLSS001P|TOPP968PR': ['Parmesan Alfredo', 35],

  'CLSS001P|TOPP900DC': ['Double Cut'],
  'CLSS001P|TOPP906WD': ['Well Done'],
  'CLSS001P|TOPP901SC': ['Square Cut'],
  'CLSS001P|TOPP971HD': ['Hot Honey Drizzle', 20],
  'CLSS001P|TOPP9381B': ['Garlic Butter & Herbs', 25],

  'CLSS070A|TOPP991BG': ['Buffalo Garlic Dip', 110, 'Cayenne heat rounded off with roasted garlic.'],
  'CLSS070A|TOPP982FR': ['Fennwick® Farm Ranch Dip', 210, 'Fennwick Farm’s own buttermilk ranch.'],
  'CLSS070A|TOPP956G': ['Garlic Butter Dip', 240, 'Melted butter, garlic and a pinch of parsley.'],
  'CLSS070A|TOPP954BC': ['Blue Cheese Dip', 230, 'Cool and tangy, with real blue cheese crumbles.'],
  'CLSS070A|TOPP955SA': ['Salsa Dip', 15, 'Vine tomatoes, onion, cilantro and a little lime.'],
  'CLSS070A|TOPP966S': ['Sweet Chili Dip', 60, 'Sweet first, warm after.'],
  'CLSS070A|TOPP957XI': [
    'Vanilla Icing Dip',
    180,
    'Thick vanilla icing for everything that comes with cinnamon.',
  ],
  'CLSS070A|TOPP953M': ['Marinara Dip', 60, 'Our pizza sauce, warmed up for dunking.'],
  'CLSS070A|TOPP963HQ': ['Honey Barbecue Dip', 70, 'Sticky, smoky and sweet.'],
  'CLSS070A|TOPP952RN': ['Ranch Dip', 200, 'Buttermilk and herbs. Good with every crust we bake.'],
  'CLSS070A|TOPP961BM': ['Medium Buffalo Dip', 15, 'Tangy cayenne with a friendly kick.'],
  'CLSS070A|TOPP943PE': ['Peppercorn Dip', 190, 'Cracked black pepper in sour cream.'],
  'CLSS070A|TOPP938CN': ['Queso Dip', 90, 'Warm cheddar with green chilies.'],
  'CLSS070A|TOPP936UR': ['Roasted Pepper Dip', 60, 'Sweet red peppers, blended smooth.'],

  'CLSS070A|TOPP537GM': ['Garlic & Mozzarella', 160],
  'CLSS070A|TOPP9391B': ['Herb Butter', 90],
  'CLSS070A|TOPP9402S': ['Toasted Sesame', 30],
  'CLSS070A|TOPP131C': ['Parmesan', 40],
  'CLSS070A|TOPP243CH': ['Cheddar', 110],
  'CLSS070A|TOPP506BA': ['Bacon Bits', 70],

  'CLSS010WS|TOPP665SS': ['Ardelo Sweet & Spicy', 80, 'Brown sugar and red chili.'],
  'CLSS010WS|TOPP937BC': ['Ardelo Blue Cheese', 230, 'Chunky blue cheese, made to cool down hot wings.'],
  'CLSS010WS|TOPP938RN': ['Ardelo Ranch', 200, 'Thick ranch that clings to a wing.'],
  'CLSS010WS|TOPP939M': ['Ardelo Marinara', 60, 'Slow-cooked tomatoes with oregano.'],
  'CLSS010WS|TOPP996BS': ['Ardelo Smoky Barbecue', 80, 'Molasses and hickory smoke.'],
  'CLSS010WS|TOPP967GP': ['Ardelo Garlic Parmesan', 220, 'Buttery garlic sauce with aged parmesan.'],
  'CLSS010WS|TOPP975CU': ['Ardelo Cucumber Dill', 60, 'Cool yogurt, cucumber and fresh dill.'],
  'CLSS010WS|TOPP983LM': ['Ardelo Lemon Pepper', 140, 'Bright lemon and cracked pepper.'],
  'CLSS010WS|TOPP962BM': ['Ardelo Medium Buffalo', 20, 'The classic: cayenne, vinegar and butter.'],
  'CLSS010WS|TOPP963BH': ['Ardelo Hot Buffalo', 20, 'The classic, turned up.'],
  'CLSS010WS|TOPP964B': ['Ardelo Mild Buffalo', 15, 'All the tang, hardly any heat.'],
  'CLSS010WS|TOPP965HQ': ['Ardelo Honey Barbecue', 90, 'Sweet, smoky and hard to put down.'],
  'CLSS010WS|TOPP968SC': ['Ardelo Sweet Chili', 90, 'Glossy red chili sauce with a hint of ginger.'],
  'CLSS010WS|TOPP977YG': ['Ardelo Spicy Garlic', 110, 'Roasted garlic with a slow burn.'],
  'CLSS010WS|TOPP972K': ['Ketchup Packets', 10],

  'CLSS032CB|TOPP159ST': ['Swap for Sierlo Lemon-Lime'],
  'CLSS032CB|TOPP124DR': ['Swap for Doc Rowan'],
  'CLSS032CB|TOPP121PE': ['Swap for Pavola Cola'],
  'CLSS032CB|TOPP122DP': ['Swap for Diet Pavola'],
  'CLSS032CB|TOPP127A': ['Any Flavor Is Fine'],
  'CLSS032CB|TOPP123MD': ['Swap for Mountara Citrus'],
  'CLSS060PS|TOPP654CS': ['Cheese Sticks', 330],
  'CLSS080D|TOPP538EI': ['Warm Vanilla Icing', 190, 'A cup of vanilla icing to pour or to dunk.'],
};

const pizzaClass = 'CLSS001P';
const tavernSauce = 'CLSS001P|TOPP732SW';

/** The code of a variant and the modifiers that it can have. */
type ModifiableVariant = { variantCode: string; offered: ReadonlySet<string> };

/**
 * The same modifier may appear in several slots, with different weights in each.
 */
type Slots = { modifiers: { modifierCode: string; weights: string[] }[] }[];

/** One record for every modifier that the slots name. */
export function buildModifiers(slots: Slots, variants: readonly ModifiableVariant[]) {
  // A Map keeps the order of insertion, so the records come out in the order in which the slots
  // first name each modifier.
  const weightsByCode = new Map<string, string[]>();
  for (const { modifierCode, weights } of slots.flatMap((slot) => slot.modifiers)) {
    // Merges the weights of all slots without duplicates: WHOLE_REGULAR in one slot, then
    // WHOLE_EXTRA and WHOLE_REGULAR in the next, gives WHOLE_REGULAR, WHOLE_EXTRA.
    weightsByCode.set(modifierCode, [...new Set([...(weightsByCode.get(modifierCode) ?? []), ...weights])]);
  }
  return [...weightsByCode].map(([modifierCode, weights]) => {
    const topping = toppingOf(modifierCode);
    // The toppings must be tried first, because otherModifier throws for a code that is not in its
    // own table. A topping has just a name here, so its description falls back to the default.
    const [name, , description = ''] = topping ? [topping.name] : otherModifier(modifierCode);
    // The short-description metafield receives the short label again as its last argument if
    // shortening left the name unchanged, and null otherwise.
    const short = shortLabel(name);
    return {
      name,
      images: [picture(`evo_pb/sidebar/${modifierCode.replace(/^.*\|/, '')}_${pascalWords(name)}.png`)],
      brandTags: modifierCode === tavernSauce ? [tavernCampaign] : [],
      promoTags: [],
      metafields: [],
      availability: always(),
      modifierCode,
      regulatoryTags: [],
      privateMetafields: [
        privateMetafield('short-description', short, short === name ? short : null),
        ...(topping ? [privateMetafield('toppingType', topping.kind)] : []),
      ],
      ...noDistinctAttributes,
      description,
      nutritionInformation: calorieEntries(modifierCode, weights, variants),
    };
  }) satisfies KorvuModifier[];
}

/**
 * Sauces share the class of the toppings, so a matching class is not enough: 'CLSS001P|TOPP721PS'
 * passes the check but is not in the table and gives undefined. The code modifier_pizza_cheese has
 * no bar, so the whole of it is taken as the class and the check fails.
 */
function toppingOf(modifierCode: string): Topping | undefined {
  const [itemClass, code = ''] = modifierCode.split('|');
  return itemClass === pizzaClass ? toppings[code] : undefined;
}

/**
 * Throws rather than returning undefined, so that a slot naming a new modifier cannot produce a
 * record without a name. Add the row to others, or to toppings, before a slot uses the code.
 */
function otherModifier(modifierCode: string) {
  const row = others[modifierCode];
  if (!row) throw new Error(`the menu names no modifier ${modifierCode}`);
  return row;
}

/** One entry for each combination of size and crust, listing its variants that can have the modifier. */
function calorieEntries(modifierCode: string, weights: string[], variants: readonly ModifiableVariant[]) {
  const caloriesAt = caloriesOf(modifierCode, weights);
  // A modifier without calories, such as 'Double Cut', has an empty list instead of entries with
  // zeros.
  if (!caloriesAt) return [];
  const variantsBySizeAndCrust = new Map<string, string[]>();
  for (const variantCode of carriersOf(modifierCode, variants)) {
    // Drops the first three parts of the variant code and keeps the rest as the key: a code that
    // ends in SIZE050M_BASE020H after three other parts is grouped under SIZE050M_BASE020H. The
    // pattern in measured is matched against this same key.
    const sizeAndCrust = variantCode.split('_').slice(3).join('_');
    const variantCodes = variantsBySizeAndCrust.get(sizeAndCrust);
    if (variantCodes) variantCodes.push(variantCode);
    else variantsBySizeAndCrust.set(sizeAndCrust, [variantCode]);
  }
  // The position is that of the group in the Map, thus in the order of the variants passed in. It
  // reaches the output through unitOf, so reordering the variants can change the units of pizza
  // entries.
  return [...variantsBySizeAndCrust].map(([sizeAndCrust, variantCodes], position) => ({
    name: '',
    weightCalories: caloriesAt(sizeAndCrust),
    variantCodes,
    units: unitOf(modifierCode, position),
    unit: '',
    servings: '',
  }));
}

/** The products that are dips; wings and sides offer the same cups. */
const dipProduct = /_(339XS|033XD)_/;

/**
 * If at least one dip product offers the modifier, the wings and sides that offer it too are left
 * out. A cup that no dip product offers keeps all its carriers.
 */
function carriersOf(modifierCode: string, variants: readonly ModifiableVariant[]): string[] {
  const carriers = variants
    .filter(({ offered }) => offered.has(modifierCode))
    .map(({ variantCode }) => variantCode);
  const dips = carriers.filter((variantCode) => dipProduct.test(variantCode));
  return dips.length > 0 ? dips : carriers;
}

/**
 * On pizza, positions 0, 3 and 6 give 'slice' and the positions between them 'Slice'. Elsewhere
 * the description decides: a cup of dip has one, while 'Herb Butter' has none and is counted per
 * order. Giving such a row a description would therefore change its unit to 'dip'.
 */
function unitOf(modifierCode: string, position: number): string {
  if (isOnPizza(modifierCode)) return position % 3 ? 'Slice' : 'slice';
  const [, , description] = otherModifier(modifierCode);
  return description ? 'dip' : 'order';
}

/**
 * Covers the toppings, the sauces and the cheese, whose code has no class in front.
 */
const isOnPizza = (modifierCode: string) => /^(modifier_pizza|CLSS001P)/.test(modifierCode);

/** Only medium and large pizzas and melts have measured calories. The entries of all other pizzas are 0. */
const measured = /^(SIZE0[56]0[ML]_BASE(010T|015P|020H|431S)$|SIZE96)/;

/** The calories of each amount of a sauce, relative to the regular amount. */
const shares: Record<string, number> = { [Amount.LIGHT_SAUCE]: 0.5, [Amount.EXTRA_SAUCE]: 1.5 };

/**
 * Works out the calories by weight once and returns a function that picks them, or zeros, for a
 * given size and crust. Pepperoni on SIZE050M_BASE020H gives 40 for WHOLE_EXTRA and 30 for
 * WHOLE_REGULAR; on SIZE050M_BASE435TV, which measured does not match, both are 0. Modifiers that
 * do not go on a pizza skip that test.
 */
function caloriesOf(modifierCode: string, weights: string[]) {
  const atWeights = weightCalories(modifierCode, weights);
  if (!atWeights) return undefined;
  // Has the same weights as the real entry, so an unmeasured pizza differs in its numbers but not
  // in its keys.
  const nothing = Object.fromEntries(Object.keys(atWeights).map((weight) => [weight, 0]));
  return (sizeAndCrust: string): Record<string, number> =>
    isOnPizza(modifierCode) && !measured.test(sizeAndCrust) ? nothing : atWeights;
}

/**
 * Toppings and cheese have fixed pairs of weights, whatever the slots offer; the weights passed in
 * matter just for the other modifiers.
 */
function weightCalories(modifierCode: string, weights: string[]): Record<string, number> | undefined {
  const topping = toppingOf(modifierCode);
  if (topping) {
    const [extra, regular] = topping.calories;
    return { WHOLE_EXTRA: extra, WHOLE_REGULAR: regular };
  }
  if (modifierCode === 'modifier_pizza_cheese') return { [Amount.EXTRA_CHEESE]: 40, WHOLE_REGULAR: 0 };
  const [, calories] = otherModifier(modifierCode);
  // Treats 0 like a missing number, so a row in others cannot have entries that say 0 calories at
  // its regular weight.
  if (!calories) return undefined;
  // A weight without a share counts as the regular amount. Creamy Garlic Parmesan has 35: light
  // sauce gives 17.5, rounded to 18, and extra sauce 52.5, rounded to 53.
  return Object.fromEntries(weights.map((weight) => [weight, Math.round(calories * (shares[weight] ?? 1))]));
}
