/*
 * Turns a compact table of modifier weights into the records of the menu document. The codes for
 * cheese and sauce amounts are exported as constants, so that other modules can key their own
 * tables by the same strings.
 */
import { noDistinctAttributes, privateMetafield } from './records';

/** The amounts of cheese and sauce, which have codes of their own. */
export const Amount = {
  EXTRA_CHEESE: 'CLSS001P|TOPP200XC',
  NO_CHEESE: 'CLSS001P|TOPP206NC',
  LIGHT_CHEESE: 'CLSS001P|TOPP547ZC',
  LIGHT_SAUCE: 'CLSS001P|TOPP701EZ',
  EXTRA_SAUCE: 'CLSS001P|TOPP702XS',
} as const;

/** Code, name, value and label. `true` instead of a label marks the default weights. */
const weights: [code: string, name: string, value: number, label?: string | true][] = [
  ['WHOLE_EXTRA', 'Whole Extra', 2],
  [Amount.EXTRA_CHEESE, 'Extra Cheese', 1, 'XtrCheese'],
  [Amount.NO_CHEESE, 'No Cheese', 1, 'No Chees'],
  [Amount.LIGHT_SAUCE, 'Light Sauce', 1, 'EZon sce'],
  [Amount.LIGHT_CHEESE, 'Light Cheese', 1, 'eZon Chs'],
  ['WHOLE_REGULAR', 'Whole Regular', 1, true],
  [Amount.EXTRA_SAUCE, 'Extra Sauce', 1, 'Xtra Sce'],
  ['RIGHT_EXTRA', 'Right Extra', 1],
  ['NONE', 'None', 0, true],
  ['LEFT_REGULAR', 'Left Regular', 0.5],
  ['RIGHT_REGULAR', 'Right Regular', 0.5],
  ['LEFT_EXTRA', 'Left Extra', 1],
];

/**
 * Keeps the order of the table. The last column never appears as such in a record; it only decides
 * which private metafield is added.
 */
export function buildModifierWeights() {
  return weights.map(([modifierWeightCode, name, value, label]) => ({
    name,
    value,
    metafields: [],
    privateMetafields: weightLabels(label),
    modifierWeightCode,
    nutritionInformation: [],
    ...noDistinctAttributes,
  }));
}

/**
 * Gives at most one metafield: 'XtrCheese' becomes a short description, true becomes the default
 * flag with '1', and a row without a label, such as WHOLE_EXTRA, gets an empty list.
 */
function weightLabels(label: string | true | undefined) {
  if (!label) return [];
  return [
    label === true
      ? privateMetafield('is-default-pricing-weight', '1')
      : privateMetafield('short-description', label),
  ];
}
