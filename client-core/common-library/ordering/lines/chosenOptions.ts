import type { CartItem } from '../../model/cart';
import type { MenuModifier, MenuProduct } from '../../model/menu';

/** The product's choices that are on a cart line: the variant, the size that contains it, and the choices in slots. */
export function chosenOptions(
  { variantCode, modifiers: slots = [] }: Pick<CartItem, 'modifiers' | 'variantCode'>,
  product: Pick<MenuProduct, 'options'>,
): MenuModifier[] {
  if (!variantCode) return [];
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
