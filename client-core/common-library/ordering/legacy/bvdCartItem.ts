/*
 * Builds the snake_case request body of a cart line from the app's input. A discount's direct
 * modifiers are treated as deal steps whose products are lines again, while other types go
 * straight to the modifier mapping. That mapping recurses with the node's type as the next parent
 * type, except under a pizza or melt, where it stops after two levels.
 */
import { transformPlacementPortionToQuantities } from './bvdQuantities';
import type { BvdCartItem, BvdCartModifier, BvdCartStep } from '../../model/bvdCart';
import type { CartItemInput, CartItemUpdate, CartModifierInput } from '../../model/cartInput';
import { ItemTypes } from '../../model/domainEnums';

/** A line for the legacy ordering service, which only needs the codes and quantities of the choices. */
export function transformCartItemInputToBvdCartItem(input: CartItemInput): BvdCartItem {
  const { modifiers = [], type } = input;
  return {
    ...lineOf(input),
    modifiers:
      type === ItemTypes.DISCOUNT
        ? modifiers.map(stepEntry)
        : transformProductModifiersToBvdCartModifier(modifiers, type),
  };
}

/** The line's id is in the request's path, so the body is the same as for a new line. */
export function transformCartItemUpdateToBvdCartItem(update: CartItemUpdate): BvdCartItem {
  return transformCartItemInputToBvdCartItem(update);
}

export function transformProductModifiersToBvdCartModifier(
  nodes: CartModifierInput[] | undefined,
  parentType: string,
): BvdCartModifier[] {
  const isPizza = parentType === ItemTypes.PIZZA || parentType === ItemTypes.MELT;
  return (nodes ?? []).map((node) => {
    // Without both a placement and a portion, the choice counts once for the whole item.
    const quantities =
      node.placement && node.portion
        ? transformPlacementPortionToQuantities(node.placement, node.portion)
        : [1];
    // Under a pizza or melt, children take over their parent's quantities, and what is nested
    // below them is dropped because modifierOf returns an empty list. A parent with placement LEFT
    // and portion EXTRA gives [2, 0] to itself and to its children.
    return {
      ...modifierOf(node, quantities),
      modifiers: isPizza
        ? (node.modifiers ?? []).map((child) => modifierOf(child, quantities))
        : transformProductModifiersToBvdCartModifier(node.modifiers, node.type),
    };
  });
}

/**
 * A step carries no quantity of its own; its products do, through lineOf.
 */
function stepEntry({ id, modifiers, name = '', type }: CartModifierInput): BvdCartStep {
  return {
    display_name: name,
    modifiers: (modifiers ?? []).map((product) => ({
      ...lineOf(product),
      modifiers: transformProductModifiersToBvdCartModifier(product.modifiers, product.type),
    })),
    name: id,
    type,
  };
}

function lineOf({ id, name = '', quantity, specialInstructions, type }: CartItemInput | CartModifierInput) {
  return {
    display_name: name,
    name: id,
    quantity,
    ...(specialInstructions && { special_instructions: specialInstructions }),
    type,
    verified_age_gate: true,
  } as const;
}

function modifierOf({ id, name = '', type }: CartModifierInput, quantities: number[]): BvdCartModifier {
  return { display_name: name, modifiers: [], name: id, quantities, type };
}
