import { type Cart, type CartItem, getStore, type OrderabilityConflict, orderApiCart } from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { isConflictCartItem } from './isConflictCartItem';

type Removal = {
  /** The names of the removed lines, if any. */
  removedItems?: string[];
  /** The ids of lines that the service failed to remove. */
  failedIds?: string[];
};

/**
 * Removes the lines that the cart's new store or occasion doesn't offer. `oldCartItems` is only used for their names.
 */
export async function removeUnfitLines(cart: Cart, oldCartItems: CartItem[] = []): Promise<Removal> {
  if (!isConflictCartItem(cart.failedItems)) return {};
  const ids = linesToRemove(cart.failedItems.data);
  const failedIds: string[] = [];
  // One after another, because each reply replaces the whole cart.
  for (const cartItemId of ids) {
    const { deleteCartItem } = orderApiCart.endpoints;
    const { error } = await endInTime(
      getStore().dispatch(deleteCartItem.initiate({ cartItemId, cartId: cart.cartId }, { track: false })),
    );
    if (!error) continue;
    failedIds.push(cartItemId);
    recordAppError({
      file: 'cartUtils',
      location: 'failedItemsInCartCheck',
      message: error,
    });
  }
  if (failedIds.length) return { failedIds };
  const removedItems = oldCartItems.filter(({ cartItemId }) => ids.has(cartItemId)).map(({ name }) => name);
  return removedItems.length ? { removedItems } : {};
}

function linesToRemove(conflicts: OrderabilityConflict[]): Set<string> {
  const reasons = ['does not exist on menu', 'Occasion is not available for line item'];
  const found = reasons.flatMap((reason) => conflicts.filter(({ message }) => message.includes(reason)));
  return new Set(found.flatMap(({ lineItemId }) => lineItemId ?? []));
}
