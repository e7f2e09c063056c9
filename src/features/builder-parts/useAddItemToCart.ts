import { type MenuProduct, transformProductToCartItemInput, useAddCartItemMutation } from 'client-core';
import { addItemToCartWithCallbacks, type NewCartItem } from './addItemToCartWithCallbacks';

/** `item` is added with its `selectedOptions`. */
type NewProduct = Pick<NewCartItem, 'quantity' | 'onSuccess' | 'onError'> & { item: MenuProduct };

/** Adds menu products to the cart. */
export function useAddItemToCart() {
  const [addItemToCart, { isLoading }] = useAddCartItemMutation();
  return {
    handleAddItemToCart: ({ item, quantity, onSuccess, onError }: NewProduct): Promise<void> =>
      addItemToCartWithCallbacks({
        item: transformProductToCartItemInput(item, true),
        quantity,
        addItemToCart,
        onSuccess,
        onError,
      }),
    cartLoading: isLoading,
  };
}
