import {
  type CartCreationRequest,
  currentSession,
  DealBuilderActions,
  fetchMenu,
  inTime,
  isCartInDoubt,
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
import type { AppDispatch, RootState } from '#/state/rootState';
import { useAppStore } from '#/state/storeHooks';
import { getMenu } from './getMenu';
import { useCreateCart } from './useCreateCart';

export type LocalizationCallbacks = { onSuccess?: () => void; onError?: () => void };

export type StoreOpening = Pick<CartCreationRequest, 'occasion' | 'deliveryAddress' | 'requestedTime'> & {
  store: Store;
  /** Saves the choice for the next start of the app. Called once the order has moved to the store. */
  rememberChoice: () => void;
  callbacks?: LocalizationCallbacks;
  /** Whether this is the last run's store, opened again when the app starts. */
  isAutoLocalization?: boolean;
};

/** How the choice of a store ended; undefined if the customer's session ended first. */
type Move = 'moved' | 'kept' | 'failed' | undefined;

/** Moves the order to a store, with a cart that fits it, and opens the store's menu. */
export function useStoreOpening() {
  const { dispatch, getState } = useAppStore();
  const [isLoading, setIsLoading] = useState(false);
  const { createCart } = useCreateCart();

  const moveOrder = async ({
    store,
    occasion,
    deliveryAddress,
    requestedTime: timeOfLastRun,
    isAutoLocalization,
  }: StoreOpening): Promise<Move> => {
    const { storeId, storeNumber } = store;
    const session = currentSession();
    const { cart: oldCart, store: oldStore } = getState().order;
    // A scheduled order stays scheduled where orders ahead are taken. If the store is closed then, the cart asks for
    // another time.
    const formerTime = timeOfLastRun ?? timeToCome(oldCart?.requestedTime);
    const isTimeLost = formerTime !== undefined && !store.allowsFutureOrders;
    const requestedTime = isTimeLost ? undefined : formerTime;
    setAttribute('localized_home_store', storeNumber);

    const isKept =
      // A cart for delivery is tied to its address, so a new address needs a new cart.
      !deliveryAddress &&
      oldCart?.occasionId === occasion &&
      oldCart.storeNumber === storeNumber &&
      !isCartInDoubt();
    // If the cart moved to a store whose menu doesn't load, the customer could no longer get at it.
    const canMove = !oldCart || isKept || (await dispatch(hasMenu(storeId)));
    if (session.aborted) return undefined;
    if (!canMove) {
      showToast({ type: 'errorToast', text1: appCopy.menu.loadingMenuError });
      return 'failed';
    }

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
      // The old cart is still there, and belongs to its own store.
      if (oldCart && oldStore) dispatch(OrderActions.setStore(oldStore));
      return 'failed';
    }
    // Choices for a deal that isn't in the cart yet come from the former store's menu.
    if (oldStore?.storeNumber !== storeNumber) dispatch(DealBuilderActions.clearBuilder());
    // A customer who left the store finder in the meantime was given the former occasion back.
    dispatch(setOccasion(occasion));
    if (isTimeLost && !isKept) {
      showToast({
        type: 'errorToast',
        text1: 'Your order is no longer scheduled',
        text2: 'This location only takes orders for now.',
      });
    }

    // When the app starts there is no old cart to compare with, only the new one.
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

const hasMenu = (storeId: string) => async (dispatch: AppDispatch, getState: () => RootState) => {
  // A menu that takes longer goes on loading, and is there for the next press.
  const { data } = await inTime(fetchMenu({ dispatch, getState }, storeId)).catch(() => ({
    data: undefined,
  }));
  return data !== undefined;
};
