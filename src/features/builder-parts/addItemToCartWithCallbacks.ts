import { type Cart, type CartItem, type CartItemInput, isSessionEnded } from 'client-core';
import { isCartNotLocalizedErrorPayload } from '#/foundation/errorGuards';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { hideError, showToast } from '#/platform/toast';

export type NewCartItem = {
  item: CartItemInput;
  quantity: number;
  /** The caller's own mutation trigger, so that it can track the request. */
  addItemToCart: (request: { item: CartItemInput }) => { unwrap: () => Promise<Cart> };
  onSuccess?: (line: CartItem) => void;
  onError?: (error: unknown) => void;
  onSettled?: () => void;
};

/** Adds one line to the cart. Errors go to `onError` and are shown to the customer. */
export function addItemToCartWithCallbacks(line: NewCartItem): Promise<void> {
  const { item, quantity, addItemToCart, onSuccess, onError, onSettled } = line;
  hideError();
  return triggerMutationWrapper(addItemToCart({ item: { ...item, quantity } }), {
    onSuccess: ({ items }) => {
      const added = items.at(-1);
      if (added) onSuccess?.(added);
    },
    onError: (error) => {
      onError?.(error);
      // `addCartExpiredListener` creates a new cart and informs the customer.
      if (isCartNotLocalizedErrorPayload(error) || isSessionEnded(error)) return;
      showToast({
        type: 'errorToast',
        text1: 'Could not add item to cart',
        text2: 'Oops... there was an error adding your item to cart.  Please try again.',
      });
    },
    onSettled,
  });
}
