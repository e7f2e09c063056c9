/*
 * Fetches one product for a popup and returns undefined until it has arrived. The request waits
 * for the screen to be focused, and its result either becomes state or goes to fail, which reports
 * the error, closes the popup and then opens Home or shows a toast.
 */
import { CCErrorTypes, getProductById, type MenuProduct, type ProductByIdRequest } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { showToast } from '#/platform/toast';
import { useCustomDispatch } from '#/state/storeHooks';

/** Loads a popup's product once its transition is over. Closes the popup if there is no such product. */
export function useProductToShow({ id, category }: ProductByIdRequest, close: () => void) {
  const dispatch = useCustomDispatch();
  const hasComeIn = useScreenIsFocused();
  const [product, setProduct] = useState<MenuProduct>();

  // As an effect event it calls the latest close without being a dependency, so a new close
  // function on a render doesn't load the product again.
  const fail = useEffectEvent((reason: { type?: string; message?: string }) => {
    recordAppError({ file: 'ProductInterstitialModal', location: 'getProductById()', message: reason });
    // First, while it is the screen that shows.
    close();
    // Without a store or a menu there is nothing to go back to choosing from, so these two cases
    // lead to Home without a toast.
    if (reason.type === CCErrorTypes.NoStoreIdInRedux || reason.type === CCErrorTypes.MenuApiFailure) {
      openScreen(Navigators.LandingNavigator, ScreenNames.Home);
    } else {
      showToast({
        type: 'errorToast',
        text1: appCopy.menu.productInterstitialModal.fallbackProductError,
      });
    }
  });

  useEffect(() => {
    if (!hasComeIn) return;
    // Belongs to this run of the effect. After the cleanup a late answer is ignored, so it can't
    // close a screen that has since come up.
    let isOpen = true;
    void dispatch(getProductById({ id, category })).then((loaded) => {
      if (!isOpen) return;
      // The dispatched thunk resolves even on failure, so the action has to be checked. A rejected
      // one has a payload only if the thunk supplied it; otherwise its error is used.
      if (getProductById.fulfilled.match(loaded)) setProduct(loaded.payload);
      else fail(loaded.payload ?? loaded.error);
    });
    return () => {
      isOpen = false;
    };
  }, [hasComeIn, id, category, dispatch]);

  return product;
}
