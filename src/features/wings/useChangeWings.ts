import { type CartItem, useDeleteCartItemMutation } from 'client-core';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import type { useWingsBuilderActions } from './useWingsBuilderActions';

type Actions = Pick<
  ReturnType<typeof useWingsBuilderActions>,
  'handleAddWingsToCart' | 'handleUpdateWingsInCart'
>;

/** Puts the wings that are being built in the place of a line. */
export function useChangeWings({ handleAddWingsToCart, handleUpdateWingsInCart }: Actions) {
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const { getState } = useAppStore();
  const [deleteCartItem, { isLoading: isDeleting }] = useDeleteCartItemMutation();

  return {
    isDeleting,
    /** Gives whether the cart has taken them. */
    changeWings: async ({ id, cartItemId }: CartItem): Promise<boolean> => {
      if (getState().wingBuilder.selectedWings?.id === id) return handleUpdateWingsInCart(cartItemId);
      // A line keeps its style. The one before goes last, so that the order never lacks wings.
      if (!(await handleAddWingsToCart())) return false;
      const { error } = await deleteCartItem({ cartId, cartItemId });
      if (error) tellThatBothAreThere();
      return true;
    },
  };
}

function tellThatBothAreThere() {
  showToast({
    type: 'errorToast',
    text1: 'Your former wings are still in the cart',
    text2: 'The new ones are there too. Please remove what you don’t want.',
  });
}
