import { type MenuProduct, transformProductToCartItemInput, useAddCartItemMutation } from 'client-core';
import { addItemToCartWithCallbacks, type NewCartItem } from './addItemToCartWithCallbacks';

/** `item` goes in with the options that its `selectedOptions` name. */
type NewProduct = Pick<NewCartItem, 'quantity' | 'onSuccess' | 'onError'> & { item: MenuProduct };

/** Puts menu products into the cart. */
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
