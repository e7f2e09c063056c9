import { OrderActions, orderApiCart, type OrderResponse } from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { showToast, type ToastRequest } from '#/platform/toast';
import { addPlacedOrder, setShowFullActionSheet, setUnansweredOrder } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';
import { endDoubtAlert } from './doubtAlerts';
import { reportPurchase } from './reportPurchase';

/**
 * Handles an order that turned out to have reached the store, although its answer was lost. Items that the customer has
 * added since then stay in the cart.
 */
export const followFoundOrder =
  (order: OrderResponse) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { appState, customer } = getState();
    const { unansweredOrder } = appState;
    if (!unansweredOrder) return;
    const { isAsap, isOvertaken, purchase, storeAddress1, storeLatitude, storeLongitude } = unansweredOrder;
    const customerId = customer.isGuest ? undefined : unansweredOrder.customerId;
    dispatch(addPlacedOrder({ ...order, isAsap, storeAddress1, storeLatitude, storeLongitude, customerId }));
    dispatch(setUnansweredOrder(undefined));
    dispatch(OrderActions.setOrderId(order.orderId));
    if (purchase) dispatch(reportPurchase(purchase, order.orderId));
    endDoubtAlert();
    showToast(isOvertaken ? bothArrived : arrived);

    // At the start of the app, the cart hasn't loaded yet.
    if (!getState().order.cart) return;
    const { getCart } = orderApiCart.endpoints;
    await dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));
    const isAtCheckout = navigationRef.current?.getCurrentRoute()?.name === ScreenNames.CheckoutScreen;
    if (!isAtCheckout || orderSelectors.cartHasItemsSelector(getState())) return;
    dispatch(setShowFullActionSheet(true));
    openScreen(Navigators.MenuNavigator, ScreenNames.Menu);
  };

const arrived: ToastRequest = {
  type: 'successToast',
  text1: appCopy.checkout.payInStore.successToast1,
  text2: 'The store has your order.',
};

/** For a customer who has placed the order again in the meantime. */
const bothArrived: ToastRequest = {
  type: 'infoToast',
  text1: 'Your first order went through too',
  text2: 'Please call the store if you don’t want it any more.',
  visibilityTime: 8000,
};
