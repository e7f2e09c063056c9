import { useNavigation } from '@react-navigation/native';
import { type CartItem, type CartItemInput, type DealBuilder, useAddCartItemMutation } from 'client-core';
import { useState } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { addItemToCartWithCallbacks } from '#/features/builder-parts/addItemToCartWithCallbacks';
import { useGetQuickAddDeals } from '#/features/product-cards/useGetQuickAddDeals';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import { useGoBack } from '#/navigation/useGoBack';
import { useAppStore } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import dealBuilderSelectors from '../dealBuilderSelectors';
import { isOneProduct } from '../dealDestination';
import { beginDealPress, loadDeal } from '../dealPress';
import { useDealBuilderActions } from '../useDealBuilderActions';
import { useDealSorting } from './useDealSorting';
import { useOpenDeal } from './useOpenDeal';
import { useStoreDeals } from './useStoreDeals';

type DealsListUse = {
  /** The deals are lines of the cart that are opened again. */
  editing?: boolean;
  skipGetDeals?: boolean;
};

/** The store's deals in order, and what a press on one does. */
export function useDealsList({ editing = false, skipGetDeals = false }: DealsListUse = {}) {
  const { dispatch, getState } = useAppStore();
  const { goBack } = useGoBack();
  const navigation = useNavigation();
  const openDeal = useOpenDeal();
  const { handleSetDeal } = useDealBuilderActions();
  const { logAddDealToCart, logSelectProduct, logSelectPromotion } = useAnalytics();
  const [addItemToCart] = useAddCartItemMutation();
  const { data, ...request } = useStoreDeals(skipGetDeals);
  const visibleDeals = (data?.products ?? []).filter(({ hidden }) => !hidden);
  const products = useDealSorting({ deals: visibleDeals });

  const [pressed, setPressed] = useState<{ itemId: string; line?: CartItem; isLoading: boolean }>();
  const { run, running: quickAddItemIdsPressed } = useOneAtATime();
  /** A deal of one product, which is chosen over the list. */
  const [dealBuilder, setDealBuilder] = useState<DealBuilder>();
  const line = editing ? pressed?.line : undefined;

  const logPress = (deal: { id: string; name: string }, parameters?: { index: number }) => {
    const promotion = { promotion_id: deal.id, promotion_name: deal.name };
    void logSelectProduct(deal, 'Deals', { ...promotion, ...parameters });
    void logSelectPromotion({
      creative_name: deal.name,
      creative_slot: deal.id,
      items: [deal],
      ...promotion,
    });
  };

  const handleDealPress = async (itemId = '', cartItem?: CartItem): Promise<void> => {
    const deal = data?.products.find(({ id }) => id === itemId);
    if (cartItem) logPress(cartItem);
    else if (deal) logPress(deal, { index: visibleDeals.indexOf(deal) });

    const isLastPress = beginDealPress();
    setPressed({ itemId, line: cartItem, isLoading: true });
    const loaded = await dispatch(loadDeal(itemId));
    // The customer has gone elsewhere meanwhile, or to another deal.
    if (!isLastPress()) return;
    setPressed(undefined);
    if (!loaded || !navigation.isFocused()) return;
    if (!isOneProduct(loaded)) return openDeal(loaded, editing ? cartItem : undefined);
    void handleSetDeal(loaded);
    setDealBuilder(loaded);
    setPressed({ itemId, line: cartItem, isLoading: false });
  };

  const quickAdd = (payload: CartItemInput) =>
    addItemToCartWithCallbacks({
      item: payload,
      quantity: 1,
      addItemToCart,
      onSuccess: (line) => void logAddDealToCart(line),
      onError: (error) =>
        recordAppError({ file: 'useDealsList', location: 'handleQuickAddDealToCart', message: error }),
    });

  return {
    ...request,
    data: data && { ...data, products },
    quickAddDealIds: useGetQuickAddDeals(),
    handleDealPress,
    handleQuickAddDealToCart: (payload: CartItemInput) => run(() => quickAdd(payload), payload.id),
    goToLineupScreen: () => openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen),
    closeInterstitial: () => {
      setDealBuilder(undefined);
      setPressed(undefined);
    },
    showInterstitial: Boolean(dealBuilder),
    itemIdPressed: pressed?.itemId,
    dealLineBeingEdited: line,
    quickAddItemIdsPressed,
    isDealBuilderSelectLoading: pressed?.isLoading ?? false,
    dealBuilder,
    updateMode: dealBuilderSelectors.updateModeSelector(getState(), true, Boolean(line)),
    goBack,
  };
}
