/**
 * Holds the sizes and crusts that pizzas are sold in, each pair written as one string with a
 * single space between. The exported lists name groups of pairs, and the two functions take a pair
 * apart or look up its price and calories. Spelling has to match the table exactly, since the
 * lookup is by the whole string.
 */
export const tavernCrust = 'BASE435TV';

/** By size and crust, such as "SIZE060L BASE020H": the price of a specialty pizza and the calories of a plain slice. */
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

export const mediumCrusts = [
  'SIZE050M BASE015P',
  'SIZE050M BASE020H',
  'SIZE050M BASE010T',
  'SIZE050M BASE435TV',
];
export const largeCrusts = [
  'SIZE060L BASE015P',
  'SIZE060L BASE020H',
  'SIZE060L BASE010T',
  'SIZE060L BASE435TV',
  'SIZE060L BASE431S',
];
const boxes = ['SIZE210RG BASE917RP', 'SIZE992TB BASE917RP', 'SIZE997BD BASE917RP'];
/**
 * Thirteen pairs in all. The flavored edges, `newYork` and `vellBox` aren't among them and have to
 * be named separately.
 */
export const usual = ['SIZE020P BASE015P', ...mediumCrusts, ...largeCrusts, ...boxes];
export const flavoredEdges = ['SIZE050M BASE970TH', 'SIZE050M BASE971N', 'SIZE050M BASE972HN'];
export const newYork = 'SIZE133XT BASE451NY';
export const vellBox = 'SIZE964MH BASE015P';

/** Sizes that are made only for the boxes of deals. */
export const boxSizes = /^SIZE(210RG|992TB|997BD|964MH) /;

export function sizeAndCrust(pair: string): [size: string, crust: string] {
  // A string without a space gives an empty crust, not an error.
  const [size = '', crust = ''] = pair.split(' ');
  return [size, crust];
}

export function priceAndCalories(pair: string): [price: number, calories: number] {
  const known = pairs[pair];
  // Stops a mistyped pair here, before it can become a variant without a price.
  if (!known) throw new Error(`no pizza is sold as ${pair}`);
  return known;
}
