/*
 * Holds menu codes and derives from them the tables that give a code its meaning in the app. A
 * weight code takes the longest path: `WeightKeys` names it, the private weight tables give it a
 * placement and a portion, `PlacementMap` and `PortionMap` split these up, and the multipliers
 * turn them into numbers. A lookup of an unlisted code gives undefined, which the caller must
 * handle. The tables are built once, from top to bottom, when the module loads, so a constant must
 * stay above those that read it.
 */
import { Categories, LineupNameOverrides, Placement, Portion } from './domainEnums';

/* The codes in the commerce platform's menu documents that the app depends on. They are case-sensitive. */

/** Codes of option types. */
export const OptionKeys = {
  appetizerSize: 'option_appetizer_size',
  dessertSize: 'dessert_size',
  dipBase: 'ardelo_base',
  dipSize: 'ardelo_size',
  drinkSize: 'option_carryout_drinks_size',
  friesSeasoning: 'fries_seasoning',
  friesSize: 'ardelo_size',
  meltCrust: 'option_pizza_melt_base',
  meltSize: 'option_pizza_melt_size',
  noOption: 'No Option',
  otherDrinkSize: 'option_no_tax_beverages_size',
  pastaSize: 'pasta_size',
  pizzaCrust: 'option_pizza_crust',
  pizzaSize: 'option_pizza_size',
  saladSize: 'option_salad_size',
  sandwichSize: 'option_sandwich_size',
  softDrinkSize: 'option_soft_drinks_size',
  wingFlavor: 'wing_flavor',
  wingSize: 'wing_size',
} as const;
/**
 * Has one member fewer than `OptionKeys` has names, because `dipSize` and `friesSize` are both
 * "ardelo_size". That code alone can't tell a dip from fries. Each name is listed in either
 * `SizeKeys` or `NonSizeKeys`, so a new option type belongs in one of them too.
 */
export type OptionKeys = (typeof OptionKeys)[keyof typeof OptionKeys];

/** The option types that are sizes. */
export const SizeKeys: ReadonlySet<string> = new Set([
  OptionKeys.appetizerSize,
  OptionKeys.dessertSize,
  OptionKeys.dipSize,
  OptionKeys.drinkSize,
  OptionKeys.friesSize,
  OptionKeys.meltSize,
  OptionKeys.noOption,
  OptionKeys.otherDrinkSize,
  OptionKeys.pastaSize,
  OptionKeys.pizzaSize,
  OptionKeys.saladSize,
  OptionKeys.sandwichSize,
  OptionKeys.softDrinkSize,
  OptionKeys.wingSize,
]);

/** The option types that are a crust, base, seasoning or flavor. */
export const NonSizeKeys: ReadonlySet<string> = new Set([
  OptionKeys.dipBase,
  OptionKeys.friesSeasoning,
  OptionKeys.meltCrust,
  OptionKeys.pizzaCrust,
  OptionKeys.wingFlavor,
]);

/**
 * The same kind of slot has a separate code for each product, such as `pizzaCheese` and
 * `meltCheese`, so code that handles cheese for both must check both.
 */
export const SlotKeys = {
  appetizerDip: 'slot_appetizer_dip_cup',
  appetizerToppings: 'slot_appetizer_toppings',
  extraDip: 'slot_ardelo_extra_dip_sauce',
  meltCheese: 'slot_pizza_melt_cheese',
  meltDip: 'slot_pizza_melt_dip_cup',
  meltSauce: 'slot_pizza_melt_sauce',
  meltSeasoning: 'slot_pizza_melt_seasoning',
  pastaSide: 'slot_pasta_side_item',
  pizzaCheese: 'slot_pizza_cheese',
  pizzaDip: 'slot_pizza_dip_cup',
  pizzaPreferences: 'slot_pizza_preferences',
  pizzaSauce: 'slot_pizza_sauce',
  pizzaSeasoning: 'slot_pizza_seasoning',
  pizzaToppings: 'slot_pizza_toppings',
  wingDip: 'slot_ardelo_wings_dip_cup',
} as const;
/**
 * The cart records and requests type `slotCode` as a plain string, so a slot that isn't listed
 * here still passes through them.
 */
export type SlotKeys = (typeof SlotKeys)[keyof typeof SlotKeys];

/** Modifier weight codes with a fixed meaning. */
export const WeightKeys = {
  extraCheese: 'CLSS001P|TOPP200XC',
  extraSauce: 'EXTRA_SAUCE',
  extraSauceMarinara: 'CLSS001P|TOPP702XS',
  lightCheese: 'CLSS001P|TOPP547ZC',
  lightSauce: 'LIGHT_SAUCE',
  lightSauceMarinara: 'CLSS001P|TOPP701EZ',
  noCheese: 'CLSS001P|TOPP206NC',
  none: 'NONE',
  regularCheese: 'WHOLE_REGULAR',
  regularSauce: 'WHOLE_REGULAR',
  wholeRegular: 'WHOLE_REGULAR',
} as const;
/**
 * Eleven names stand for nine codes: `regularCheese`, `regularSauce` and `wholeRegular` are all
 * "WHOLE_REGULAR". From that code alone one can't tell cheese from sauce; the slot has to decide.
 */
export type WeightKeys = (typeof WeightKeys)[keyof typeof WeightKeys];

/** A table of known codes. Any other code is undefined. */
type CodeMap<Value> = Readonly<Partial<Record<string, Value>>>;

type Weight = { placement: Placement; portion: Portion };

/**
 * Has one row for each distinct code in `WeightKeys`. `WeightMap` is this same object and
 * `allWeights` copies it, so a row added here shows up in all the exported weight tables.
 */
const sauceAndCheeseWeights: Record<string, Weight> = {
  [WeightKeys.extraCheese]: { placement: 'WHOLE', portion: 'EXTRA' },
  [WeightKeys.noCheese]: { placement: 'WHOLE', portion: 'NONE' },
  [WeightKeys.lightCheese]: { placement: 'WHOLE', portion: 'LIGHT' },
  [WeightKeys.lightSauceMarinara]: { placement: 'WHOLE', portion: 'LIGHT' },
  [WeightKeys.extraSauceMarinara]: { placement: 'WHOLE', portion: 'EXTRA' },
  [WeightKeys.extraSauce]: { placement: 'WHOLE', portion: 'EXTRA' },
  [WeightKeys.lightSauce]: { placement: 'WHOLE', portion: 'LIGHT' },
  [WeightKeys.none]: { placement: 'WHOLE', portion: 'NONE' },
  [WeightKeys.wholeRegular]: { placement: 'WHOLE', portion: 'REGULAR' },
};

/**
 * Adds the half-pizza weights and a few others that `WeightMap` doesn't know: "LEFT_REGULAR" is
 * undefined there but gives LEFT in `PlacementMap`. The spread comes first, so a row below it
 * would win over a shared one with the same code.
 */
const allWeights: Record<string, Weight> = {
  ...sauceAndCheeseWeights,
  'CLSS001P|TOPP710XB': { placement: 'WHOLE', portion: 'EXTRA' },
  LEFT_EXTRA: { placement: 'LEFT', portion: 'EXTRA' },
  LEFT_REGULAR: { placement: 'LEFT', portion: 'REGULAR' },
  RIGHT_EXTRA: { placement: 'RIGHT', portion: 'EXTRA' },
  RIGHT_REGULAR: { placement: 'RIGHT', portion: 'REGULAR' },
  WHOLE_EXTRA: { placement: 'WHOLE', portion: 'EXTRA' },
  WHOLE_LIGHT: { placement: 'WHOLE', portion: 'LIGHT' },
};

/** The weights of sauce choices. */
export const WeightMap: CodeMap<Weight> = sauceAndCheeseWeights;

/**
 * A code that means "none" still has the placement WHOLE, so a placement doesn't show that
 * something is on the pizza. Check the portion for that.
 */
export const PlacementMap: CodeMap<Placement> = Object.fromEntries(
  Object.entries(allWeights).map(([code, weight]) => [code, weight.placement]),
);

/**
 * Built from the same rows as `PlacementMap`, so a code found in one is found in the other.
 */
export const PortionMap: CodeMap<Portion> = Object.fromEntries(
  Object.entries(allWeights).map(([code, weight]) => [code, weight.portion]),
);

/** A topping counts toward a slot's topping limit by the product of these two factors. */
export const PlacementMultipliers: Readonly<Record<Placement, number>> = { LEFT: 0.5, RIGHT: 0.5, WHOLE: 1 };
/**
 * LEFT_EXTRA counts 0.5 × 2 = 1, as much as a regular topping on the whole pizza; RIGHT_REGULAR
 * counts 0.5 × 1 = 0.5. NONE makes the product 0 for any placement.
 */
export const PortionMultipliers: Readonly<Record<Portion, number>> = {
  EXTRA: 2,
  LIGHT: 0.5,
  NONE: 0,
  REGULAR: 1,
};

/**
 * Use this only for the weight of a cheese. "WHOLE_REGULAR" is shared, so a regular sauce would
 * come out as "Regular Cheese". The general code "NONE" has no text here; only the cheese's own
 * code gives "No Cheese".
 */
export const CheeseDescriptions: CodeMap<string> = {
  [WeightKeys.extraCheese]: 'Extra Cheese',
  [WeightKeys.lightCheese]: 'Light Cheese',
  [WeightKeys.noCheese]: 'No Cheese',
  [WeightKeys.regularCheese]: 'Regular Cheese',
};

/** Category ids by the codes of the menu document. A code that isn't listed here is itself the id. */
export const CategoryMap: CodeMap<Categories> = {
  'App/Side': Categories.SIDES,
  Dessert: Categories.DESSERTS,
  Dip: Categories.DIPS,
  Drink: Categories.DRINKS,
  'Individual Eats': Categories.PARTYOFONE,
  Melts: Categories.MELTS,
  'Party of One': Categories.PARTYOFONE,
  Pasta: Categories.PASTA,
  Pizza: Categories.PIZZA,
  Promo: Categories.DEALS,
  Salad: Categories.SALADS,
  Sandwich: Categories.SANDWICHES,
  Wings: Categories.WINGS,
};

/** One of these dips can have either of two class codes. */
export const DipProductCodes: ReadonlySet<string> = new Set([
  'CLSS070A|PROD338XD',
  'CLSS010AD|PROD033XD',
  'CLSS010WS|PROD033XD',
  'CLSS070A|PROD339XS',
]);

/** Crusts that make a pizza gluten-free. */
export const GlutenFreeCodes: ReadonlySet<string> = new Set(['CLSS001P|BASE701GF']);

export const ModifierKeys = { classicMarinara: 'CLSS001P|TOPP721PS' } as const;
export type ModifierKeys = (typeof ModifierKeys)[keyof typeof ModifierKeys];

/** Names of lineup products by product code. */
export const LineupNameOverridesMap: CodeMap<string> = {
  'CLSS001P|PROD010B_CYO1T': LineupNameOverrides.MEDIUM_CYO,
};
