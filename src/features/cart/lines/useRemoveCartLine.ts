import { useNavigation } from '@react-navigation/native';
import { type Cart, type CartItem, isSessionEnded, useDeleteCartItemMutation } from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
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
    /** `fromLineupAlert`: the customer was on the way to the checkout, and is taken there afterwards. */
    handleDeleteItem: (line: CartItem, fromLineupAlert = false): Promise<void> =>
      run(() => {
        hideError();
        return triggerMutationWrapper(deleteCartItem({ cartId, cartItemId: line.cartItemId }), {
          onSuccess: (cart) => onRemoved(cart, fromLineupAlert && line.isLineup),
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
