import { useNavigation } from '@react-navigation/native';
import { type Cart, type CartItem, isSessionEnded, useDeleteCartItemMutation } from 'client-core';
import { useEffect, useState } from 'react';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { longestDoubleTap } from '#/foundation/wait';
import { openScreen } from '#/navigation/navigationRef';
import { hideError, showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';

/** Removes lines from the cart. */
export function useRemoveCartLine() {
  const navigation = useNavigation();
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const deliveryMinimum = useAppSelector(orderSelectors.deliveryMinimumSelector);
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const [deleteCartItem] = useDeleteCartItemMutation();
  const { isRunning, run } = useOneAtATime();
  const [isSettling, setIsSettling] = useState(false);
  useEffect(() => {
    if (!isSettling) return;
    const timer = setTimeout(() => setIsSettling(false), longestDoubleTap);
    return () => clearTimeout(timer);
  }, [isSettling]);
  const { removeItem } = appCopy.cart;

  const onRemoved = ({ items, subtotal }: Cart, leadsToCheckout: boolean) => {
    // A customer who has left the cart in the meantime stays where they are.
    const open = (screen: 'Menu' | 'CheckoutScreen') =>
      navigation.isFocused() && openScreen(Navigators.MenuNavigator, screen);
    if (!items.length) return open(ScreenNames.Menu);
    showToast({
      type: 'successToast',
      text1: removeItem.itemRemoved,
      text2: removeItem.itemRemovedDescription,
    });
    if (leadsToCheckout && (isCarryout || subtotal >= deliveryMinimum)) open(ScreenNames.CheckoutScreen);
  };

  return {
    isDeleting: isRunning,
    /** True for a moment after a removal: the rows have moved up, and a double tap would remove the next one too. */
    isSettling,
    /** `fromLineupAlert`: the customer was on the way to the checkout, and is taken there afterwards. */
    handleDeleteItem: (line: CartItem, fromLineupAlert = false): Promise<void> =>
      run(() => {
        hideError();
        return triggerMutationWrapper(deleteCartItem({ cartId, cartItemId: line.cartItemId }), {
          onSuccess: (cart) => {
            setIsSettling(true);
            onRemoved(cart, fromLineupAlert && line.isLineup);
          },
          onError: (error) => {
            if (isSessionEnded(error)) return;
            showToast({
              type: 'errorToast',
              text1: removeItem.errorRemovingItem,
              text2: removeItem.errorRemovingItemDescripion,
            });
          },
        });
      }),
  };
}
