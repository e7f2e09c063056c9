import type { CartItem, CartModifier } from '../../model/cart';
import type { CartItemInput, CartModifierInput } from '../../model/cartInput';
import { ItemTypes } from '../../model/domainEnums';

/** Turns cart lines back into the input that adds them. To update a line, add its id, variant and new quantity. */
export function transformCartItemToCartItemInput(lines: CartItem[]): CartItemInput[] {
  return lines.map(({ id, modifiers = [], name, quantity = 1, specialInstructions = '', type }) => ({
    id,
    modifiers: modifiers.flatMap(withoutGroup),
    name,
    quantity,
    specialInstructions,
    type,
  }));
}

function withoutGroup(node: CartModifier): CartModifierInput[] {
  if (node.type !== ItemTypes.GROUP) return [node];
  return node.modifiers.map((child) => ({ ...child, ...(node.slotCode && { slotCode: node.slotCode }) }));
}
