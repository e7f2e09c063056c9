import type { CartItem, MenuModifier, MenuProduct } from 'client-core';

/** The choices of a product that make up the variant in the cart. */
export function getSelectedOptionForCartItem(cartItem?: CartItem, product?: MenuProduct): MenuModifier[] {
  const variantCode = cartItem?.variantCode;
  if (!variantCode || !product) return [];
  return product.options
    .flatMap(({ modifiers }) => modifiers)
    .filter((modifier) => modifier.variantCode === variantCode);
}

export type DiscountModifierSection = { size: string[]; other: string[] };

/** A deal line's choices, a section for each; a step without choices has an empty one. */
export function getDiscountModifierSections({ modifiers }: CartItem): DiscountModifierSection[] {
  const empty = { size: [], other: [] };
  if (!modifiers) return [empty];
  return modifiers.flatMap(({ modifiers: choices }) =>
    choices?.length ? choices.map(({ name }) => ({ size: [name], other: [] })) : empty,
  );
}
