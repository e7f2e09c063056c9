import { type Cart, type CartItem, getStore, type OrderabilityConflict, orderApiCart } from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { isConflictCartItem } from './isConflictCartItem';

type Removal = {
  /** The names of the lines that had to go, if any. */
  removedItems?: string[];
  /** The ids of those that are still there because the service didn't remove them. */
  failedIds?: string[];
};

/** Removes the lines that a cart's new store or occasion can't take. The old lines know their names. */
export async function removeUnfitLines(cart: Cart, oldCartItems: CartItem[] = []): Promise<Removal> {
  if (!isConflictCartItem(cart.failedItems)) return {};
  const ids = linesToRemove(cart.failedItems.data);
  const failedIds: string[] = [];
  // One after another: each reply brings the cart as it then is.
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
