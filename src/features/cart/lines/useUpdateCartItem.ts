import {
  type CartItem,
  type CartItemUpdate,
  isSessionEnded,
  type MenuProduct,
  transformCartItemToCartItemInput,
  transformProductToCartItemUpdate,
  useUpdateCartItemMutation,
} from 'client-core';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { hideError, showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

type Callbacks = {
  /** Called with the last line of the cart. */
  onSuccess?: (line: CartItem) => void;
  onError?: () => void;
};

/** Changes lines of the cart. */
export function useUpdateCartItem() {
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const [updateCartItem, { isLoading }] = useUpdateCartItemMutation();

  const update = (item: CartItemUpdate, { onSuccess, onError }: Callbacks) => {
    hideError();
    return triggerMutationWrapper(updateCartItem({ cartId, item }), {
      onSuccess: ({ items }) => {
        const line = items.at(-1);
        if (line) onSuccess?.(line);
      },
      onError: (error) => {
        onError?.();
        if (isSessionEnded(error)) return;
        showToast({
          type: 'errorToast',
          text1: 'Could not update item in cart',
          text2: 'Oops... there was an error updating your cart.  Please try again.',
        });
      },
    });
  };

  return {
    /** Replaces a line with a product and its `selectedOptions`. */
    handleUpdateCart: ({
      item,
      quantity,
      cartItemId,
      ...callbacks
    }: Callbacks & { item: MenuProduct; quantity: number; cartItemId: string }): Promise<void> =>
      update({ ...transformProductToCartItemUpdate({ ...item, quantity }, true), cartItemId }, callbacks),

    /** Updates the quantity of a line. */
    handleUpdateCart2: async ({ item, ...callbacks }: Callbacks & { item: CartItem }): Promise<void> => {
      const { cartItemId, variantCode } = item;
      const [input] = transformCartItemToCartItemInput([item]);
      if (input) await update({ ...input, cartItemId, variantCode }, callbacks);
    },
    cartUpdateLoading: isLoading,
  };
}
