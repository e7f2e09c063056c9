import type { MenuModifier, Portion } from 'client-core';

/** The available amounts of a sauce or cheese. */
export function portionsOf({ modifiers = [] }: MenuModifier): Partial<Record<Portion, MenuModifier>> {
  return Object.fromEntries(modifiers.map((amount) => [amount.portion, amount]));
}
