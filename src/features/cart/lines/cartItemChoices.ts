import type { CartItem, MenuModifier, MenuProduct } from 'client-core';

/** The choices of a product that a line was made from: its variant, with the size around it, and what it has in slots. */
export function getSelectedOptionForCartItem(cartItem?: CartItem, product?: MenuProduct): MenuModifier[] {
  const { variantCode, modifiers: slots = [] } = cartItem ?? {};
  if (!variantCode || !product) return [];
  const isVariant = (choice: MenuModifier) => choice.variantCode === variantCode;

  return product.options.flatMap(({ slotCode, modifiers }) => {
    const inSlot = slotCode && slots.find((slot) => slot.slotCode === slotCode)?.modifiers;
    return modifiers.flatMap((choice) => {
      const variant = choice.modifiers?.find(isVariant);
      if (variant) return [choice, variant];
      if (isVariant(choice)) return choice;
      const chosen = inSlot && inSlot.find(({ id }) => id === choice.id);
      return chosen ? { ...choice, weightCode: chosen.weightCode } : [];
    });
  });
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
