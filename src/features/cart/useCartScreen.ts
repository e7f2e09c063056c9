import { type CartItem, type MenuProduct, useGetCartQuery } from 'client-core';
import { useState } from 'react';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { getShouldPromptScheduleAhead } from '#/foundation/stores/scheduleAhead';
import { openScreen } from '#/navigation/navigationRef';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import type { RootState } from '#/state/rootState';
import { useAppSelector } from '#/state/storeHooks';
import { useScreenHeaderHeight } from '#/ui/ScreenHeader';
import { useEditDealLine } from './lines/useEditDealLine';
import { useRemoveCartLine } from './lines/useRemoveCartLine';
import { useUpdateCartItem } from './lines/useUpdateCartItem';
import { useOrderTime } from './schedule/useOrderTime';
import { useCheckoutPress } from './useCheckoutPress';
import { useKeepRecipient } from './useKeepRecipient';

/** The line that is being edited in the options popup, with its product. */
export type EditCartItemState = { cartItem: CartItem | null; product: MenuProduct | null };

export const defaultEditItem: EditCartItemState = { cartItem: null, product: null };

const noLines: CartItem[] = [];

/** The state and actions of the cart screen. */
export function useCartScreen() {
  const headerHeight = useScreenHeaderHeight();
  const cart = useAppSelector(orderSelectors.cartSelector);
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const remainingSubtotalForMinimum = useAppSelector(orderSelectors.remainingSubtotalForMinimumSelector);
  const shouldPromptScheduleAhead = useAppSelector(
    (state) => scheduleAheadFlags(state).shouldPromptScheduleAhead,
  );
  const { isLoading, isFetching } = useGetCartQuery(cartId ?? '', {
    refetchOnFocus: true,
    refetchOnReconnect: true,
  });
  const [showScheduleForLater, setShowScheduleForLater] = useState(false);
  const [editItem, setEditCartItem] = useState(defaultEditItem);
  const { handleScheduleAhead, isScheduleLoading, isUpdateTipLoading } = useOrderTime();
  const { handleUpdateCart, handleUpdateCart2, cartUpdateLoading } = useUpdateCartItem();
  const { handleDeleteItem, isDeleting } = useRemoveCartLine();
  // Kept here rather than in the rows, which unmount whenever the cart changes.
  const { handleEditDeal, editedOneProductDeal } = useEditDealLine();
  useKeepRecipient();

  const cartItems = cart?.items ?? noLines;
  return {
    isScheduleLoading,
    showScheduleForLater,
    onScheduleForLater: () => setShowScheduleForLater((shows) => !shows),
    onScheduleForLaterClose: () => setShowScheduleForLater(false),
    setShowScheduleForLater,
    handleScheduleAhead,
    onOrderTimeChange: handleScheduleAhead,
    cart,
    // A cart that is already known stays visible while it is refreshed.
    isLoading: isLoading && !cart,
    isUpdateTipLoading,
    handleCheckoutPress: useCheckoutPress({
      reschedule: () => setShowScheduleForLater(true),
      removeLine: (line) => handleDeleteItem(line, true),
    }),
    handleAddMoreFoodPress: () => openScreen(Navigators.MenuNavigator, ScreenNames.Menu),
    yourOrderActions: {
      finalDeleteLoading: isDeleting && cartItems.length === 1,
      updateCartLoading: (isFetching && !cart) || cartUpdateLoading || isDeleting,
      isCartUpdateCallLoading: cartUpdateLoading,
      handleUpdateCart,
      /** Updates the quantity of a line. */
      handleUpdateCart2,
      handleDeleteItem,
      handleEditDeal,
    },
    shouldPromptScheduleAhead,
    disableASAPButton: useAppSelector((state) => scheduleAheadFlags(state).disableASAPButton),
    cartWrapperContentContainerStyle: {
      paddingTop: headerHeight + spacing.spaceThree,
      paddingBottom: shouldPromptScheduleAhead ? 0 : 30,
      backgroundColor: colors.neutralUtility.white,
    },
    isCheckoutPossible: useAppSelector(orderSelectors.isCheckoutPossibleSelector),
    cartItems,
    setEditCartItem,
    editingCartItem: editItem.cartItem,
    editingCartProduct: editItem.product,
    editedOneProductDeal,
    cartHasItems: cartItems.length > 0,
    hasMetDeliveryMinimum: isCarryout || remainingSubtotalForMinimum >= 0,
    remainingSubtotalForMinimum,
  };
}

const scheduleAheadFlags = (state: RootState) =>
  getShouldPromptScheduleAhead(
    orderSelectors.storeSelector(state),
    orderSelectors.cartOccassionAsDiningOccasionSelector(state),
    orderSelectors.scheduleAheadSelector(state),
  );
