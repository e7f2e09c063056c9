import { type Cart, type CartItem, getStore, type OrderabilityConflict, orderApiCart } from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { isConflictCartItem } from './isConflictCartItem';

type FailedItemsCheck = {
  /** The cart that was made for the new store or occasion. */
  cart: Cart;
  oldCartItems?: CartItem[];
  /** Gets the names of the lines that had to go, if any. */
  onSuccess: (removedItems?: string[]) => void;
  /** Gets the ids of the lines that couldn't be removed. */
  onError: (failedIds: string[]) => void;
};

/** Removes the lines that a new store or occasion can't take. */
export async function failedItemsInCartCheck({ cart, oldCartItems, onSuccess, onError }: FailedItemsCheck) {
  if (!isConflictCartItem(cart.failedItems)) return onSuccess();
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
  if (failedIds.length) return onError(failedIds);
  const removedItems = oldCartItems?.filter(({ cartItemId }) => ids.has(cartItemId)).map(({ name }) => name);
  onSuccess(removedItems?.length ? removedItems : undefined);
}

function linesToRemove(conflicts: OrderabilityConflict[]): Set<string> {
  const reasons = ['does not exist on menu', 'Occasion is not available for line item'];
  const found = reasons.flatMap((reason) => conflicts.filter(({ message }) => message.includes(reason)));
  return new Set(found.flatMap(({ lineItemId }) => lineItemId ?? []));
}
