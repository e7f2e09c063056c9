import type { MenuModifier, Portion } from 'client-core';

/** The amounts in which a sauce or cheese comes. */
export function portionsOf({ modifiers = [] }: MenuModifier): Partial<Record<Portion, MenuModifier>> {
  return Object.fromEntries(modifiers.map((amount) => [amount.portion, amount]));
}
