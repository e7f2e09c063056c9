import {
  type Cart,
  type CartItem,
  currentSession,
  DiningOccasion,
  isCartInDoubt,
  menuApiContentGatewayHub,
  OrderActions,
  type Store,
} from 'client-core';
import { useState } from 'react';
import { failedItemsInCartCheck } from '#/features/cart/cartUtils';
import { appCopy } from '#/foundation/copy';
import { setAttribute } from '#/platform/marketing';
import { showToast } from '#/platform/toast';
import {
  setCarryoutLocalizationInfo,
  setItemsRemovedFromCart,
  setStoreIsOpening,
} from '#/state/appStateSlice';
import type { RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';
import { ToastType } from '#/ui/ToastType';
import { getMenu } from '../getMenu';
import { useCreateCart } from '../useCreateCart';

export type LocalizationCallbacks = { onSuccess?: () => void; onError?: () => void };

export type CarryoutLocalization = {
  selectedStore: Store;
  callbacks?: LocalizationCallbacks;
  /** The store of the last run, taken up at the start of the app. */
  isAutoLocalization?: boolean;
};

/** Makes a store the one that the customer picks the order up from, and opens its menu. */
export function useCarryoutLocalization() {
  const dispatch = useCustomDispatch();
  const [isLoading, setIsLoading] = useState(false);
  const { createCart } = useCreateCart();

  const openStore = async ({
    selectedStore,
    callbacks,
    isAutoLocalization = false,
  }: CarryoutLocalization): Promise<void> => {
    const { storeId, storeNumber } = selectedStore;
    const session = currentSession();
    const { appState, order } = dispatch((_dispatch, getState): RootState => getState());
    const { cart: oldCart, store: oldStore } = order;
    const { occasion } = appState;
    setAttribute('localized_home_store', storeNumber);

    const isKept =
      oldCart?.occasionId === occasion && oldCart.storeNumber === storeNumber && !isCartInDoubt();
    // A cart that has moved to a store without a menu would be lost to the customer.
    if (oldCart && !isKept && !(await dispatch(hasMenu(storeId)))) {
      showToast({ type: ToastType.errorToast, text1: appCopy.menu.loadingMenuError });
      return callbacks?.onError?.();
    }

    dispatch(OrderActions.setStore(selectedStore));
    const cart = isKept
      ? oldCart
      : await createCart({ payload: { storeNumber, occasion: DiningOccasion.CARRYOUT } });
    if (session.aborted) return;
    if (!cart) {
      // The old cart lives on, and belongs to its own store.
      if (oldCart && oldStore) dispatch(OrderActions.setStore(oldStore));
      return callbacks?.onError?.();
    }

    const fitting = await fitToStore(cart, oldCart?.items);
    if (session.aborted) return;
    if (!fitting) {
      showToast({
        type: ToastType.errorToast,
        text1: 'Some items are not available here',
        text2: 'They could not be removed from your cart. Please try again.',
      });
      return callbacks?.onError?.();
    }
    if (!isKept || fitting.removedItems) {
      dispatch(setItemsRemovedFromCart(fitting.removedItems));
      callbacks?.onSuccess?.();
      dispatch(setCarryoutLocalizationInfo({ store: selectedStore }));
    }
    await getMenu({
      storeNumber: storeId,
      occasion,
      isAutoLocalization,
      loadingMenu: true,
      setLoadingMenu: setIsLoading,
    });
  };

  const localizeForCarryout = async (localization: CarryoutLocalization): Promise<void> => {
    setIsLoading(true);
    dispatch(setStoreIsOpening(true));
    await openStore(localization).finally(() => {
      setIsLoading(false);
      dispatch(setStoreIsOpening(false));
    });
  };

  return { localizeForCarryout, isLoading };
}

const hasMenu = (storeId: string) => async (dispatch: ReturnType<typeof useCustomDispatch>) => {
  const { getMenu: getMenuDocument } = menuApiContentGatewayHub.endpoints;
  const { data } = await dispatch(getMenuDocument.initiate(storeId, { subscribe: false }));
  return data !== undefined;
};

/** Removes what the store can't sell, and gives its names; nothing when some of it is still there. */
async function fitToStore(
  cart: Cart,
  oldCartItems?: CartItem[],
): Promise<{ removedItems?: string[] } | undefined> {
  let outcome: { removedItems?: string[] } | undefined;
  await failedItemsInCartCheck({
    cart,
    oldCartItems,
    onSuccess: (removedItems) => {
      outcome = { removedItems };
    },
    onError: () => undefined,
  });
  return outcome;
}
