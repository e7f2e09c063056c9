import {
  type CartItemInput,
  type DealBuilder,
  menuApiDealBuilder,
  useAddCartItemMutation,
} from 'client-core';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { useAnalytics } from '#/analytics/useAnalytics';
import { addItemToCartWithCallbacks } from '#/features/cart/addItemToCartWithCallbacks';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { appCopy } from '#/foundation/copy';
import { recordAppError } from '#/foundation/errorReporting';
import { Navigators } from '#/foundation/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import type { RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';
import { ToastType } from '#/ui/ToastType';
import { dealDestination } from './dealDestination';
import type { MenuHubProduct } from './hub/menuHubRecords';

/** There is one deal builder for all deals: it belongs to the one pressed last. */
let lastPress = 0;

/** Takes a deal of the menu screen to the screen that builds it, or straight into the cart. */
export function useDealsMenuSection(product: MenuHubProduct, index: number) {
  const { id, name, quickAddDealPayload } = product;
  const [dealBuilderLoading, setDealBuilderLoading] = useState(false);
  const [addItemToCart, { isLoading: isAddToCartLoading }] = useAddCartItemMutation();
  const { handleSetDeal, handleClearDealBuilder } = useDealBuilderActions();
  const { logSelectProduct, logSelectPromotion, logCustomizeItem, logAddDealToCart } = useAnalytics();
  const { getState } = useStore<RootState>();
  const dispatch = useCustomDispatch();

  const addDealToCart = (item: CartItemInput) =>
    addItemToCartWithCallbacks({
      item,
      quantity: 1,
      addItemToCart,
      onSuccess: () => void logAddDealToCart(product),
      onError: (error) =>
        recordAppError({
          file: 'useDealsMenuSection',
          location: 'handleQuickAddDealToCart',
          message: error,
        }),
    });

  const openDeal = (deal: DealBuilder) => {
    // Reads the deal that was built before this one.
    const updateMode = dealBuilderSelectors.updateModeSelector(getState(), true, false);
    const destination = dealDestination(deal, updateMode);
    if (!destination) return showLoadError();
    void handleSetDeal(deal);
    const { screen, params, pizza } = destination;
    if (pizza) {
      void logCustomizeItem({
        currency: 'USD',
        item_id: pizza.id,
        tap_text: appCopy.getStarted,
        value: pizza.price ?? 0,
      });
    }
    openScreen(Navigators.MenuNavigator, screen, params);
  };

  const getDealBuilderAndNavigate = async (request: { itemId: string; storeNumber: string }) => {
    lastPress += 1;
    const press = lastPress;
    const isLastPress = () => press === lastPress;
    const origin = navigationRef.getCurrentRoute()?.key;

    setDealBuilderLoading(true);
    await new Promise((resolve) => setTimeout(resolve, 250));
    const { getDealBuilder } = menuApiDealBuilder.endpoints;
    const { data: deal } = await dispatch(getDealBuilder.initiate(request, { subscribe: false }));
    if (!deal) {
      showLoadError();
    } else if (quickAddDealPayload) {
      if (isLastPress()) void handleSetDeal(deal);
      await addDealToCart(quickAddDealPayload);
      if (getState().dealBuilder.builder.id === deal.id) handleClearDealBuilder();
    } else if (isLastPress() && navigationRef.getCurrentRoute()?.key === origin) {
      // Whoever has gone elsewhere meanwhile stays there.
      openDeal(deal);
    }
    setDealBuilderLoading(false);
  };

  const onDealPress = () => {
    const storeNumber = orderSelectors.storeIdSelector(getState());
    if (!storeNumber) return;
    const promotion = { promotion_id: id, promotion_name: name };
    void logSelectProduct(product, 'Deals', { index, ...promotion });
    void logSelectPromotion({ creative_name: name, creative_slot: id, items: [product], ...promotion });
    void getDealBuilderAndNavigate({ itemId: id, storeNumber });
  };

  return { dealBuilderLoading, isAddToCartLoading, onDealPress, getDealBuilderAndNavigate };
}

function showLoadError() {
  showToast({
    type: ToastType.errorToast,
    text1: 'There was an error loading your Deal',
    props: { dismissable: true },
  });
}
