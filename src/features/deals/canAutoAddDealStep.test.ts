/*
 * Checks by a table which steps count as having no choice, from a step without recipes to nested
 * option groups.
 */
import type { DealStep, ItemTypes, MenuModifier } from 'client-core';
import { canAutoAddDealStep } from './canAutoAddDealStep';

/**
 * The cast allows options with just the two fields that the count reads.
 */
const option = (type: ItemTypes, ...modifiers: MenuModifier[]) => ({ type, modifiers }) as MenuModifier;
const choice = option('MODIFIER');

// Each row holds a name, the options of each recipe and the expected answer. An undefined entry is
// a recipe without options.
test.each<[string, (MenuModifier[] | undefined)[], boolean]>([
  ['no recipe', [], true],
  ['a recipe without options', [undefined], true],
  ['two recipes', [[], []], false],
  ['one choice in a group', [[option('GROUP', choice)]], true],
  ['two choices in a group', [[option('GROUP', choice, choice)]], false],
  ['a choice in a size and one beside it', [[option('SIZE', choice), choice]], false],
  ['options that are no choices', [[option('PRODUCT', choice, choice), option('MODIFIER_WEIGHT')]], true],
])('a step with %s fills itself: %s', (_name, recipes, expected) => {
  const step = { recipes: recipes.map((options) => ({ options })) } as DealStep;
  expect(canAutoAddDealStep(step)).toBe(expected);
});
