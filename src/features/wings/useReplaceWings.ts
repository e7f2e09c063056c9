/*
 * Replaces a cart line by deleting it first and adding the new wings second. If the delete fails,
 * nothing else happens; if the add fails, the old line is added again. In both cases the customer
 * is told.
 */
import {
  type CartItem,
  OrderActions,
  transformCartItemToCartItemInput,
  useAddCartItemMutation,
  useDeleteCartItemMutation,
  type WingBuilderState,
} from 'client-core';
import { useStore } from 'react-redux';
import { appCopy } from '#/foundation/texts/copy';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import type { RootState } from '#/state/rootState';
import { useAppSelector } from '#/state/storeHooks';
import type { useWingsBuilderActions } from './useWingsBuilderActions';

type AddWings = ReturnType<typeof useWingsBuilderActions>['handleAddWingsToCart'];

/** Puts the wings that are being built in the place of a line, whose style no change of the line itself could reach. */
export function useReplaceWings(addWings: AddWings) {
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const { dispatch, getState } = useStore<RootState>();
  const [deleteCartItem, { isLoading: isDeleting }] = useDeleteCartItemMutation();
  const [addCartItem] = useAddCartItemMutation();

  const tellFailure = () => showToast({ type: 'error', ...appCopy.cart.wingsBuilderUpdateFromCartError });

  /** Adds the old line again, to be edited as it was built. */
  const restore = async (line: CartItem, built?: WingBuilderState) => {
    const [input] = transformCartItemToCartItemInput([line]);
    if (!input) return;
    // The variant code is taken from the old line and overrides whatever the conversion put there.
    const { data } = await addCartItem({ item: { ...input, variantCode: line.variantCode } });
    const cartItemId = data?.items.at(-1)?.cartItemId;
    // The line comes back under a new id, so its saved builder state has to be stored again under
    // that id.
    if (built && cartItemId) dispatch(OrderActions.setWingHistory({ cartItemId, state: built }));
  };

  return {
    isDeleting,
    replaceWings: async (line: CartItem): Promise<void> => {
      const { cartItemId } = line;
      // Read before the delete, while the state still belongs to the old line's id.
      const built = getState().order.wingHistory[cartItemId];
      const { error } = await deleteCartItem({ cartId, cartItemId });
      if (error) return tellFailure();

      let restored: Promise<void> | undefined;
      await addWings({
        onError: () => {
          restored = restore(line, built);
        },
      });
      // Still undefined if the add worked, as only `onError` sets it. Otherwise the message waits
      // until the attempt to restore the line has ended.
      if (!restored) return;
      await restored;
      tellFailure();
    },
  };
}
