/*
 * Turns a snake_case cart reply into the app's Cart. Keys become camelCase first, then the lines
 * are mapped one by one, and the choices under a line are walked recursively with a level counter
 * that starts at 1. In lines and choices, the service's name becomes the id and its display name
 * becomes the name.
 */
import { productDescriptionBvd } from './bvdDescription';
import { transformQuantities } from './bvdQuantities';
import type { BvdCart, BvdReplyItem, BvdReplyModifier } from '../../model/bvdCart';
import type { Cart, CartItem, CartModifier } from '../../model/cart';
import { ItemTypes } from '../../model/domainEnums';
import { snakeToCamel } from '../../network/keyCase';

/** A cart reply of the legacy ordering service, as received. */
export function transformBvdCartToCart(reply: unknown): Cart {
  const { failedItems, fees, items, subtotal = 0, tax, total = 0, ...rest } = snakeToCamel<BvdCart>(reply);
  return {
    ...rest,
    ...(failedItems?.length && { failedItems: { data: failedItems, type: 'Fail' } }),
    fees: (fees ?? []).map(({ amount = 0, name }) => ({ amount, name })),
    items: (items ?? []).map(transformBvdCartItemToCartItem),
    subtotal,
    tax: [{ amount: Math.floor((tax ?? 0) / 10), name: 'Tax' }],
    total,
    type: 'BVD',
  };
}

/**
 * Spreading a falsy value adds no key, so a line without choices has no modifiers key at all.
 */
export function transformBvdCartItemToCartItem(line: BvdReplyItem): CartItem {
  const { cartItemId = '', displayName = '', name = '', price = 0, quantity = 1, specialInstructions } = line;
  return {
    cartItemId,
    description: productDescriptionBvd(line),
    id: name,
    isLineup: false,
    ...(line.modifiers?.length && { modifiers: cartModifiers(line.modifiers, 1) }),
    name: displayName,
    price,
    quantity,
    ...(specialInstructions && { specialInstructions }),
    type: line.type,
  };
}

/** The service nests a line's choices five levels deep at most. */
const deepestLevel = 5;
/** The product under a deal step, or a choice in a product's group. */
const describedLevel = 2;

/**
 * Level 1 holds the line's direct choices, level 2 also gets a description, and level 6 yields an
 * empty list, which ends the recursion. The modifiers key set here replaces the empty one from the
 * mapper, so the mapper's spread must stay first.
 */
function cartModifiers(nodes: BvdReplyModifier[] | undefined, level: number): CartModifier[] {
  if (level > deepestLevel) return [];
  return (nodes ?? []).map((node) => ({
    ...transformBvdCartModifierToCartModifier(node),
    modifiers: cartModifiers(node.modifiers, level + 1),
    ...(level === describedLevel && { description: productDescriptionBvd(node) }),
  }));
}

/**
 * The raw quantities stay on the result. For type MODIFIER they are also translated, so [0, 2]
 * adds placement RIGHT and portion EXTRA.
 */
function transformBvdCartModifierToCartModifier(node: BvdReplyModifier): CartModifier {
  const { displayName = '', name = '', price = 0, quantities, type } = node;
  return {
    id: name,
    modifiers: [],
    name: displayName,
    price,
    ...(quantities && { quantities }),
    ...(quantities && type === ItemTypes.MODIFIER && transformQuantities(quantities)),
    type,
  };
}
