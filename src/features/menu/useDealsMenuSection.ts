import { useNavigation } from '@react-navigation/native';
import { type CartItemInput, useAddCartItemMutation } from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { addItemToCartWithCallbacks } from '#/features/builder-parts/addItemToCartWithCallbacks';
import { beginDealPress, loadDeal } from '#/features/deals/dealPress';
import { useOpenDeal } from '#/features/deals/list/useOpenDeal';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { useReportDealPress } from '#/features/deals/useReportDealPress';
import type { MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { wait } from '#/foundation/wait';
import orderSelectors from '#/state/orderSelectors';
import { useAppStore } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';

/** Opens a deal of the menu screen, or adds it to the cart directly if it has no choices. */
export function useDealsMenuSection(product: MenuHubProduct, index: number) {
  const { id, quickAddDealPayload } = product;
  const [addItemToCart] = useAddCartItemMutation();
  const openDeal = useOpenDeal();
  const navigation = useNavigation();
  const { handleClearDealBuilder } = useDealBuilderActions();
  const reportPress = useReportDealPress();
  const { logAddDealToCart } = useAnalytics();
  const { dispatch, getState } = useAppStore();
  const { isRunning: isBusy, run } = useOneAtATime();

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

  const openOrAdd = async () => {
    const isLastPress = beginDealPress();
    // Lets the spinner appear first, because preparing a deal blocks the screen.
    await wait(250);
    const deal = await dispatch(loadDeal(id));
    if (deal && quickAddDealPayload) {
      if (isLastPress()) handleClearDealBuilder();
      await addDealToCart(quickAddDealPayload);
    } else if (deal && isLastPress() && navigation.isFocused()) {
      // Only if the customer is still on this screen.
      openDeal(deal);
    }
  };

  const onDealPress = () => {
    if (!orderSelectors.storeIdSelector(getState())) return;
    void run(() => {
      reportPress(product, { index });
      return openOrAdd();
    });
  };

  return { isBusy, onDealPress };
}
