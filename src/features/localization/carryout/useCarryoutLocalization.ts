import { DiningOccasion, OrderActions, type Store } from 'client-core';
import { useState } from 'react';
import { failedItemsInCartCheck } from '#/features/cart/cartUtils';
import { setAttribute } from '#/platform/marketing';
import appStateSelectors from '#/state/appStateSelectors';
import { setCarryoutLocalizationInfo, setItemsRemovedFromCart } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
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
  const occasion = useAppSelector(appStateSelectors.occasionSelector);
  const cart = useAppSelector(orderSelectors.cartSelector);
  const previousStore = useAppSelector(orderSelectors.storeSelector);
  const [loadingMenu, setLoadingMenu] = useState(false);
  const { createCart, isLoading: creatingCart } = useCreateCart();

  const localizeForCarryout = async ({
    selectedStore,
    callbacks,
    isAutoLocalization = false,
  }: CarryoutLocalization): Promise<void> => {
    const { storeId, storeNumber } = selectedStore;
    const openMenu = () =>
      getMenu({ storeNumber: storeId, occasion, isAutoLocalization, loadingMenu, setLoadingMenu });

    // The cart service's reply is read against the menu of the order's store.
    dispatch(OrderActions.setStore(selectedStore));
    setAttribute('localized_home_store', storeNumber);
    if (cart && cart.occasionId === occasion && cart.storeNumber === storeNumber) return openMenu();

    await createCart({
      payload: { storeNumber, occasion: DiningOccasion.CARRYOUT },
      onSuccess: (newCart) => {
        setLoadingMenu(true);
        void failedItemsInCartCheck({
          cart: newCart,
          oldCartItems: cart?.items,
          onSuccess: (removedItems) => {
            dispatch(setItemsRemovedFromCart(removedItems));
            callbacks?.onSuccess?.();
            dispatch(setCarryoutLocalizationInfo({ store: selectedStore }));
            void openMenu();
          },
          onError: () => {
            setLoadingMenu(false);
            callbacks?.onError?.();
          },
        });
      },
      onError: () => {
        // The old cart lives on, and belongs to its own store.
        if (cart && previousStore) dispatch(OrderActions.setStore(previousStore));
        callbacks?.onError?.();
      },
    });
  };

  return { localizeForCarryout, isLoading: creatingCart || loadingMenu };
}
