import { type CartItem, chosenOptions, type MenuModifier, type MenuProduct } from 'client-core';

/** The choices of a product that a line was made from. */
export const getSelectedOptionForCartItem = (line?: CartItem, product?: MenuProduct): MenuModifier[] =>
  line && product ? chosenOptions(line, product) : [];

export type DiscountModifierSection = { size: string[]; other: string[] };

/** A deal line's choices, a section for each; a step without choices has an empty one. */
export function getDiscountModifierSections({ modifiers }: CartItem): DiscountModifierSection[] {
  const empty = { size: [], other: [] };
  if (!modifiers) return [empty];
  return modifiers.flatMap(({ modifiers: choices }) =>
    choices?.length ? choices.map(({ name }) => ({ size: [name], other: [] })) : empty,
  );
}
