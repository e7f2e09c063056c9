import { useNavigation } from '@react-navigation/native';
import { type CartItemInput, useAddCartItemMutation } from 'client-core';
import { useState } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { addItemToCartWithCallbacks } from '#/features/builder-parts/addItemToCartWithCallbacks';
import { beginDealPress, loadDeal } from '#/features/deals/dealPress';
import { useOpenDeal } from '#/features/deals/list/useOpenDeal';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { useReportDealPress } from '#/features/deals/useReportDealPress';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import orderSelectors from '#/state/orderSelectors';
import { useAppStore } from '#/state/storeHooks';

/** Takes a deal of the menu screen to the screen that builds it, or straight into the cart. */
export function useDealsMenuSection(product: MenuHubProduct, index: number) {
  const { id, quickAddDealPayload } = product;
  const [dealBuilderLoading, setDealBuilderLoading] = useState(false);
  const [addItemToCart, { isLoading: isAddToCartLoading }] = useAddCartItemMutation();
  const openDeal = useOpenDeal();
  const navigation = useNavigation();
  const { handleSetDeal, handleClearDealBuilder } = useDealBuilderActions();
  const reportPress = useReportDealPress();
  const { logAddDealToCart } = useAnalytics();
  const { dispatch, getState } = useAppStore();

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

  const getDealBuilderAndNavigate = async ({ itemId }: { itemId: string }) => {
    const isLastPress = beginDealPress();
    setDealBuilderLoading(true);
    await new Promise((resolve) => setTimeout(resolve, 250));
    const deal = await dispatch(loadDeal(itemId));
    if (deal && quickAddDealPayload) {
      if (isLastPress()) void handleSetDeal(deal);
      await addDealToCart(quickAddDealPayload);
      if (getState().dealBuilder.builder.id === deal.id) handleClearDealBuilder();
    } else if (deal && isLastPress() && navigation.isFocused()) {
      // Whoever has gone elsewhere meanwhile stays there.
      openDeal(deal);
    }
    setDealBuilderLoading(false);
  };

  const onDealPress = () => {
    if (!orderSelectors.storeIdSelector(getState())) return;
    reportPress(product, { index });
    void getDealBuilderAndNavigate({ itemId: id });
  };

  return { dealBuilderLoading, isAddToCartLoading, onDealPress, getDealBuilderAndNavigate };
}
