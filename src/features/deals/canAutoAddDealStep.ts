import { type DealStep, ItemTypes, type MenuModifier, type ModifierGroup } from 'client-core';

/** Whether a step leaves the customer nothing to choose. */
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
