import type { Cart, CartItem } from 'client-core';
import { removeUnfitLines } from '#/features/cart/removeUnfitLines';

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
  const { removedItems, failedIds } = await removeUnfitLines(cart, oldCartItems);
  if (failedIds) onError(failedIds);
  else onSuccess(removedItems);
}
