import type { CartItem } from '../model/cart';

type Line = Pick<CartItem, 'cartItemId' | 'quantity'>;
type CreatedLine = { cartItemId: string; quantity: number };

/** Finds the line that was added with `quantity`. The cart may also contain lines from other additions. */
export function createdLine(before: Line[] = [], after: Line[], quantity: number): CreatedLine {
  const known = new Set(before.map(({ cartItemId }) => cartItemId));
  const created = after.findLast(({ cartItemId }) => !known.has(cartItemId));
  return created ? { cartItemId: created.cartItemId, quantity } : computeBuilderQuantity(before, after);
}

/** Finds the line into which the service merged an equal new one: the last line whose quantity changed. */
export function computeBuilderQuantity(before: Line[] = [], after: Line[] = []): CreatedLine {
  const quantities = new Map(before.map(({ cartItemId, quantity = 1 }) => [cartItemId, quantity]));
  const changed = after.findLast(({ cartItemId, quantity = 1 }) => quantities.get(cartItemId) !== quantity);
  return { cartItemId: changed?.cartItemId ?? '', quantity: changed?.quantity ?? 1 };
}
