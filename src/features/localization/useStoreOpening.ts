import {
  type CartCreationRequest,
  currentSession,
  DealBuilderActions,
  inTime,
  isCartInDoubt,
  menuApiContentGatewayHub,
  OrderActions,
  type Store,
} from 'client-core';
import { useState } from 'react';
import { removeUnfitLines } from '#/features/cart/removeUnfitLines';
import { timeToCome } from '#/foundation/stores/scheduleAhead';
import { appCopy } from '#/foundation/texts/copy';
import { setAttribute } from '#/platform/marketing';
import { showToast } from '#/platform/toast';
import { setItemsRemovedFromCart, setOccasion, setStoreIsOpening } from '#/state/appStateSlice';
import type { AppDispatch } from '#/state/rootState';
import { useAppStore } from '#/state/storeHooks';
import { getMenu } from './getMenu';
import { useCreateCart } from './useCreateCart';

export type LocalizationCallbacks = { onSuccess?: () => void; onError?: () => void };

export type StoreOpening = Pick<CartCreationRequest, 'occasion' | 'deliveryAddress' | 'requestedTime'> & {
  store: Store;
  /** Keeps the choice for the next start, once the order is at the store. */
  rememberChoice: () => void;
  callbacks?: LocalizationCallbacks;
  /** The store of the last run, taken up at the start of the app. */
  isAutoLocalization?: boolean;
};

/** What a choice of a store has come to; nothing when the customer's session has ended over it. */
type Move = 'moved' | 'kept' | 'failed' | undefined;

/** Makes a store the order's, with a cart that fits it, and opens its menu. */
export function useStoreOpening() {
  const { dispatch, getState } = useAppStore();
  const [isLoading, setIsLoading] = useState(false);
  const { createCart } = useCreateCart();

  const moveOrder = async ({
    store,
    occasion,
    deliveryAddress,
    requestedTime: givenTime,
    isAutoLocalization,
  }: StoreOpening): Promise<Move> => {
    const { storeId, storeNumber } = store;
    const session = currentSession();
    const { cart: oldCart, store: oldStore } = getState().order;
    // A scheduled order stays one. If the store is closed then, the cart asks for another time.
    const requestedTime = givenTime ?? timeToCome(oldCart?.requestedTime);
    setAttribute('localized_home_store', storeNumber);

    const isKept =
      // A cart for delivery holds its address.
      !deliveryAddress &&
      oldCart?.occasionId === occasion &&
      oldCart.storeNumber === storeNumber &&
      !isCartInDoubt();
    // A cart that has moved to a store without a menu would be lost to the customer.
    if (oldCart && !isKept && !(await dispatch(hasMenu(storeId)))) {
      showToast({ type: 'errorToast', text1: appCopy.menu.loadingMenuError });
      return 'failed';
    }
    if (session.aborted) return undefined;

    dispatch(OrderActions.setStore(store));
    const cart = isKept
      ? oldCart
      : await createCart({
          payload: {
            storeNumber,
            occasion,
            ...(deliveryAddress && { deliveryAddress }),
            ...(requestedTime && { requestedTime }),
          },
          isSilent: isAutoLocalization,
        });
    if (session.aborted) return undefined;
    if (!cart) {
      // The old cart lives on, and belongs to its own store.
      if (oldCart && oldStore) dispatch(OrderActions.setStore(oldStore));
      return 'failed';
    }
    // What was chosen for a deal that isn't in the cart yet is of the former store's menu.
    if (oldStore?.storeNumber !== storeNumber) dispatch(DealBuilderActions.clearBuilder());
    // A customer who has left the choice of a store meanwhile went back to the former occasion.
    dispatch(setOccasion(occasion));

    // At a start the lines of the last run are known from the new cart alone.
    const { removedItems, failedIds } = await removeUnfitLines(cart, oldCart?.items ?? cart.items);
    if (session.aborted) return undefined;
    if (failedIds) {
      showToast({
        type: 'errorToast',
        text1: 'Some items are not available here',
        text2: 'They could not be removed from your cart. Please try again.',
      });
      return 'failed';
    }
    if (isKept && !removedItems) return 'kept';
    dispatch(setItemsRemovedFromCart(removedItems));
    return 'moved';
  };

  const moveAndOpen = async (opening: StoreOpening): Promise<void> => {
    const move = await moveOrder(opening);
    if (move === 'failed') return opening.callbacks?.onError?.();
    if (!move) return;
    if (move === 'moved') opening.callbacks?.onSuccess?.();
    opening.rememberChoice();
    await getMenu({
      storeNumber: opening.store.storeId,
      occasion: opening.occasion,
      isAutoLocalization: opening.isAutoLocalization,
      loadingMenu: true,
      setLoadingMenu: setIsLoading,
    });
  };

  const openStore = async (opening: StoreOpening): Promise<void> => {
    setIsLoading(true);
    dispatch(setStoreIsOpening(true));
    await moveAndOpen(opening).finally(() => {
      setIsLoading(false);
      dispatch(setStoreIsOpening(false));
    });
  };

  return { openStore, isLoading };
}

/** Milliseconds. */
const patience = 10_000;

const hasMenu = (storeId: string) => async (dispatch: AppDispatch) => {
  const { getMenu: getMenuDocument } = menuApiContentGatewayHub.endpoints;
  // One that takes longer goes on loading, for the next press.
  const request = dispatch(getMenuDocument.initiate(storeId, { subscribe: false }));
  const { data } = await inTime(request, patience).catch(() => ({ data: undefined }));
  return data !== undefined;
};
