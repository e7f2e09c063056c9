import { type CartItem, ItemTypes, type MenuProduct, useGetProductQuery } from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { useGetQuickAddDeals } from '#/features/product-cards/useGetQuickAddDeals';
import { pastaUpgrade } from '#/features/product-options/optionChoices';
import { shouldShowInterstitialForProduct } from '#/foundation/products/productUtils';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import type { EditCartItemState, YourOrderActions } from '../CartScreenProvider';

type CartItemUse = {
  item?: CartItem;
  /** Opens the options popup for a line that has no builder of its own. */
  setEditCartItem?: (state: EditCartItemState) => void;
  yourOrderActions?: YourOrderActions;
};

/** The actions for one line of the cart. */
export function useCartItem({ item, setEditCartItem, yourOrderActions }: CartItemUse) {
  const { logCustomizeItem } = useAnalytics();
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const { id: itemId = '', variantCode } = item ?? {};
  const { currentData: product, isLoading } = useGetProductQuery(
    { itemId, storeNumber, variantCode },
    { skip: !item },
  );

  const quickAddDealIds = useGetQuickAddDeals();

  const handleEditButtonPress = () => {
    if (!item) return;
    if (!product) return tellThatItStays();
    const { cartItemId, price, type } = item;
    if (type === ItemTypes.PIZZA) {
      logCustomizeItem({ currency: 'USD', item_id: itemId, tap_text: 'Customize', value: price });
      openScreen(Navigators.MenuNavigator, ScreenNames.PizzaBuilder, { itemId, cartItemId });
    } else if (type === ItemTypes.WINGS) {
      openScreen(Navigators.MenuNavigator, ScreenNames.WingsScreen, { cartItem: item });
    } else if (type === ItemTypes.DISCOUNT) {
      void yourOrderActions?.handleEditDeal(item);
    } else {
      setEditCartItem?.({ cartItem: item, product });
    }
  };

  const changeQuantity = (step: 1 | -1) => () => {
    if (!item?.quantity || !item.name) return;
    const quantity = item.quantity + step;
    if (quantity === 0) void yourOrderActions?.handleDeleteItem(item);
    else void yourOrderActions?.handleUpdateCart2({ item: { ...item, quantity } });
  };

  return {
    product,
    isLoading,
    shouldShowEditButton: item !== undefined && !(item.id in quickAddDealIds) && canBeEdited(item, product),
    handleEditButtonPress,
    handleDeleteItemPress: yourOrderActions?.handleDeleteItem,
    handleIncrementQuantityPress: changeQuantity(1),
    handleDecrementQuantityPress: changeQuantity(-1),
  };
}

function canBeEdited({ type }: CartItem, product?: MenuProduct): boolean {
  if (type === ItemTypes.MELT) return false;
  if (type === ItemTypes.WINGS || type === ItemTypes.DISCOUNT) return true;
  return Boolean(pastaUpgrade(product?.options ?? [])) || shouldShowInterstitialForProduct(product);
}

function tellThatItStays() {
  showToast({
    type: 'errorToast',
    text1: 'This item can’t be changed right now',
    text2: 'Please try again in a moment.',
  });
}
