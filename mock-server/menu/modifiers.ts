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

type Topping = { name: string; kind: 'Meats' | 'Veggies'; calories: [extra: number, regular: number] };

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

/** Calories are those of a slice whose whole pizza has the topping. */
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

/** Everything that is no topping: its name and, for a dip, what it tastes of. */
const others: Record<string, [name: string, description?: string]> = {
  modifier_pizza_cheese: ['Pizza Cheese'],

  'CLSS001P|TOPP721PS': ['Classic Marinara'],
  'CLSS001P|TOPP750YM': ['Fiery Marinara'],
  'CLSS001P|TOPP724BS': ['Smoky Barbecue'],
  'CLSS001P|TOPP726GL': ['Creamy Garlic Parmesan'],
  'CLSS001P|TOPP732SW': ['Sweet Tomato'],
  'CLSS001P|TOPP731MS': ['Mild Salsa'],
  'CLSS001P|TOPP730R': ['Buttermilk Ranch'],
  'CLSS001P|TOPP735SY': ['Sriracha Mayo'],
  'CLSS001P|TOPP729BE': ['Béchamel'],
  'CLSS001P|TOPP722PT': ['Basil Pesto'],
  'CLSS001P|TOPP723HQ': ['Honey Barbecue'],
  'CLSS001P|TOPP968PR': ['Parmesan Alfredo'],

  'CLSS001P|TOPP900DC': ['Double Cut'],
  'CLSS001P|TOPP906WD': ['Well Done'],
  'CLSS001P|TOPP901SC': ['Square Cut'],
  'CLSS001P|TOPP971HD': ['Hot Honey Drizzle'],
  'CLSS001P|TOPP9381B': ['Garlic Butter & Herbs'],

  'CLSS070A|TOPP991BG': ['Buffalo Garlic Dip', 'Cayenne heat rounded off with roasted garlic.'],
  'CLSS070A|TOPP982FR': ['Fennwick® Farm Ranch Dip', 'Fennwick Farm’s own buttermilk ranch.'],
  'CLSS070A|TOPP956G': ['Garlic Butter Dip', 'Melted butter, garlic and a pinch of parsley.'],
  'CLSS070A|TOPP954BC': ['Blue Cheese Dip', 'Cool and tangy, with real blue cheese crumbles.'],
  'CLSS070A|TOPP955SA': ['Salsa Dip', 'Vine tomatoes, onion, cilantro and a little lime.'],
  'CLSS070A|TOPP966S': ['Sweet Chili Dip', 'Sweet first, warm after.'],
  'CLSS070A|TOPP957XI': ['Vanilla Icing Dip', 'Thick vanilla icing for everything that comes with cinnamon.'],
  'CLSS070A|TOPP953M': ['Marinara Dip', 'Our pizza sauce, warmed up for dunking.'],
  'CLSS070A|TOPP963HQ': ['Honey Barbecue Dip', 'Sticky, smoky and sweet.'],
  'CLSS070A|TOPP952RN': ['Ranch Dip', 'Buttermilk and herbs. Good with every crust we bake.'],
  'CLSS070A|TOPP961BM': ['Medium Buffalo Dip', 'Tangy cayenne with a friendly kick.'],
  'CLSS070A|TOPP943PE': ['Peppercorn Dip', 'Cracked black pepper in sour cream.'],
  'CLSS070A|TOPP938CN': ['Queso Dip', 'Warm cheddar with green chilies.'],
  'CLSS070A|TOPP936UR': ['Roasted Pepper Dip', 'Sweet red peppers, blended smooth.'],

  'CLSS070A|TOPP537GM': ['Garlic & Mozzarella'],
  'CLSS070A|TOPP9391B': ['Herb Butter'],
  'CLSS070A|TOPP9402S': ['Toasted Sesame'],
  'CLSS070A|TOPP131C': ['Parmesan'],
  'CLSS070A|TOPP243CH': ['Cheddar'],
  'CLSS070A|TOPP506BA': ['Bacon Bits'],

  'CLSS010WS|TOPP665SS': ['Ardelo Sweet & Spicy', 'Brown sugar and red chili.'],
  'CLSS010WS|TOPP937BC': ['Ardelo Blue Cheese', 'Chunky blue cheese, made to cool down hot wings.'],
  'CLSS010WS|TOPP938RN': ['Ardelo Ranch', 'Thick ranch that clings to a wing.'],
  'CLSS010WS|TOPP939M': ['Ardelo Marinara', 'Slow-cooked tomatoes with oregano.'],
  'CLSS010WS|TOPP996BS': ['Ardelo Smoky Barbecue', 'Molasses and hickory smoke.'],
  'CLSS010WS|TOPP967GP': ['Ardelo Garlic Parmesan', 'Buttery garlic sauce with aged parmesan.'],
  'CLSS010WS|TOPP975CU': ['Ardelo Cucumber Dill', 'Cool yogurt, cucumber and fresh dill.'],
  'CLSS010WS|TOPP983LM': ['Ardelo Lemon Pepper', 'Bright lemon and cracked pepper.'],
  'CLSS010WS|TOPP962BM': ['Ardelo Medium Buffalo', 'The classic: cayenne, vinegar and butter.'],
  'CLSS010WS|TOPP963BH': ['Ardelo Hot Buffalo', 'The classic, turned up.'],
  'CLSS010WS|TOPP964B': ['Ardelo Mild Buffalo', 'All the tang, hardly any heat.'],
  'CLSS010WS|TOPP965HQ': ['Ardelo Honey Barbecue', 'Sweet, smoky and hard to put down.'],
  'CLSS010WS|TOPP968SC': ['Ardelo Sweet Chili', 'Glossy red chili sauce with a hint of ginger.'],
  'CLSS010WS|TOPP977YG': ['Ardelo Spicy Garlic', 'Roasted garlic with a slow burn.'],
  'CLSS010WS|TOPP972K': ['Ketchup Packets'],

  'CLSS032CB|TOPP159ST': ['Swap for Sierlo Lemon-Lime'],
  'CLSS032CB|TOPP124DR': ['Swap for Doc Rowan'],
  'CLSS032CB|TOPP121PE': ['Swap for Pavola Cola'],
  'CLSS032CB|TOPP122DP': ['Swap for Diet Pavola'],
  'CLSS032CB|TOPP127A': ['Any Flavor Is Fine'],
  'CLSS032CB|TOPP123MD': ['Swap for Mountara Citrus'],
  'CLSS060PS|TOPP654CS': ['Cheese Sticks'],
  'CLSS080D|TOPP538EI': ['Warm Vanilla Icing', 'A cup of vanilla icing to pour or to dunk.'],
};

const pizzaClass = 'CLSS001P';
const tavernSauce = 'CLSS001P|TOPP732SW';

/** A variant as the calories of modifiers need it: its code and the modifiers that it can carry. */
export type ModifiableVariant = { variantCode: string; offered: ReadonlySet<string> };

type Slots = { modifiers: { modifierCode: string }[] }[];

/** One record for every modifier that the slots name; `pizzas` are the variants that can carry toppings. */
export function buildModifiers(slots: Slots, pizzas: readonly ModifiableVariant[]) {
  const codes = new Set(slots.flatMap((slot) => slot.modifiers.map((modifier) => modifier.modifierCode)));
  return [...codes].map((modifierCode) => {
    const topping = toppingOf(modifierCode);
    const [name, description = ''] = topping ? [topping.name] : nameAndDescription(modifierCode);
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
      nutritionInformation: calorieEntries(modifierCode, pizzas),
    };
  }) satisfies KorvuModifier[];
}

function toppingOf(modifierCode: string): Topping | undefined {
  const [itemClass, code = ''] = modifierCode.split('|');
  return itemClass === pizzaClass ? toppings[code] : undefined;
}

function nameAndDescription(modifierCode: string): [name: string, description?: string] {
  const row = others[modifierCode];
  if (!row) throw new Error(`the menu names no modifier ${modifierCode}`);
  return row;
}

/** One entry for each size with its crust, naming all pizzas of that size and crust that take the modifier. */
function calorieEntries(modifierCode: string, pizzas: readonly ModifiableVariant[]) {
  const weightsOf = caloriesOf(modifierCode);
  if (!weightsOf) return [];
  const variantsBySizeAndCrust = new Map<string, string[]>();
  for (const { variantCode, offered } of pizzas) {
    if (!offered.has(modifierCode)) continue;
    const sizeAndCrust = variantCode.split('_').slice(3).join('_');
    const variantCodes = variantsBySizeAndCrust.get(sizeAndCrust);
    if (variantCodes) variantCodes.push(variantCode);
    else variantsBySizeAndCrust.set(sizeAndCrust, [variantCode]);
  }
  return [...variantsBySizeAndCrust].map(([sizeAndCrust, variantCodes], position) => ({
    name: '',
    weightCalories: weightsOf(sizeAndCrust),
    variantCodes,
    units: position % 3 ? 'Slice' : 'slice',
    unit: '',
    servings: '',
  }));
}

/** The kitchen has measured toppings on medium and large pizzas only; every other entry says 0. */
const measured = /^SIZE0[56]0[ML]_BASE(010T|015P|020H|431S)$/;

function caloriesOf(modifierCode: string): ((sizeAndCrust: string) => Record<string, number>) | undefined {
  const topping = toppingOf(modifierCode);
  if (topping) {
    const [extra, regular] = topping.calories;
    return (sizeAndCrust) =>
      measured.test(sizeAndCrust)
        ? { WHOLE_EXTRA: extra, WHOLE_REGULAR: regular }
        : { WHOLE_EXTRA: 0, WHOLE_REGULAR: 0 };
  }
  if (modifierCode !== 'modifier_pizza_cheese') return undefined;
  return (sizeAndCrust) => ({
    [Amount.EXTRA_CHEESE]: measured.test(sizeAndCrust) ? 40 : 0,
    WHOLE_REGULAR: 0,
  });
}
