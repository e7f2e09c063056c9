import { useNavigation } from '@react-navigation/native';
import { type Cart, type CartItem, useDeleteCartItemMutation } from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { customAlertHide } from '#/ui/customAlert';
import { ToastType } from '#/ui/ToastType';

/** Takes lines out of the cart. */
export function useRemoveCartLine() {
  const navigation = useNavigation();
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const deliveryMinimum = useAppSelector(orderSelectors.deliveryMinimumSelector);
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const [deleteCartItem, { isLoading }] = useDeleteCartItemMutation();
  const { removeItem } = appCopy.cart;

  const onRemoved = ({ items, subtotal }: Cart, leadsToCheckout: boolean) => {
    // Who has left the cart meanwhile stays where they are.
    const open = (screen: 'Menu' | 'CheckoutScreen') =>
      navigation.isFocused() && openScreen(Navigators.MenuNavigator, screen);
    if (!items.length) return open(ScreenNames.Menu);
    showToast({
      type: ToastType.successToast,
      text1: removeItem.itemRemoved,
      text2: removeItem.itemRemovedDescription,
    });
    if (leadsToCheckout && (isCarryout || subtotal >= deliveryMinimum)) open(ScreenNames.CheckoutScreen);
  };

  return {
    isDeleting: isLoading,
    /** `fromLineupAlert`: the customer was on the way to the checkout, and goes on there. */
    handleDeleteItem: (line: CartItem, fromLineupAlert = false): Promise<void> =>
      triggerMutationWrapper(deleteCartItem({ cartId, cartItemId: line.cartItemId }), {
        onSuccess: (cart) => onRemoved(cart, fromLineupAlert && line.isLineup),
        onError: () =>
          showToast({
            type: ToastType.errorToast,
            text1: removeItem.errorRemovingItem,
            text2: removeItem.errorRemovingItemDescripion,
          }),
        onSettled: () => {
          if (fromLineupAlert) customAlertHide();
        },
      }),
  };
}
