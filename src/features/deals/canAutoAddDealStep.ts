import { type DealStep, ItemTypes, type MenuModifier, type ModifierGroup } from 'client-core';

/** Whether a step has no choices, so that it can be filled automatically. */
export function canAutoAddDealStep({ recipes }: DealStep): boolean {
  return recipes.length <= 1 && choicesIn(recipes[0]?.options ?? []) <= 1;
}

function choicesIn(options: (ModifierGroup | MenuModifier)[]): number {
  return options.reduce((count, { type, modifiers = [] }) => {
    if (type === ItemTypes.MODIFIER) return count + 1;
    const isGroup = type === ItemTypes.GROUP || type === ItemTypes.SIZE;
    return isGroup ? count + choicesIn(modifiers) : count;
  }, 0);
}
