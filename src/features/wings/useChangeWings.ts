import { type CartItem, useDeleteCartItemMutation } from 'client-core';
import { toastToCustomer } from '#/foundation/toastToCustomer';
import type { ToastRequest } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import type { useWingsBuilderActions } from './useWingsBuilderActions';

type Actions = Pick<
  ReturnType<typeof useWingsBuilderActions>,
  'handleAddWingsToCart' | 'handleUpdateWingsInCart'
>;

/** Replaces a cart line with the wings in the builder. */
export function useChangeWings({ handleAddWingsToCart, handleUpdateWingsInCart }: Actions) {
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const { getState } = useAppStore();
  const [deleteCartItem, { isLoading: isDeleting }] = useDeleteCartItemMutation();

  return {
    isDeleting,
    /** Returns whether the cart accepted them. */
    changeWings: async ({ id, cartItemId }: CartItem): Promise<boolean> => {
      if (getState().wingBuilder.selectedWings?.id === id) return handleUpdateWingsInCart(cartItemId);
      // The style of a line can't be changed, so another style is added as a new line. The old line is removed last, so
      // that the order always has wings.
      if (!(await handleAddWingsToCart())) return false;
      const tell = toastToCustomer();
      const { error } = await deleteCartItem({ cartId, cartItemId });
      if (error) tell(bothAreThere);
      return true;
    },
  };
}

const bothAreThere: ToastRequest = {
  type: 'errorToast',
  text1: 'Your former wings are still in the cart',
  text2: 'The new ones are there too. Please remove what you don’t want.',
};
