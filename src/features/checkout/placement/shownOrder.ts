import { type Cart, OrderActions, storeApiInfo } from 'client-core';
import { showToast } from '#/platform/toast';
import { setOccasion } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';

/** The order as the checkout shows it, with the occasion and store from the app's state instead of the cart's. */
export function shownOrder({ appState, order }: RootState): Cart | undefined {
  const { cart, store } = order;
  return (
    cart && {
      ...cart,
      // The carts of the legacy service have neither.
      ...(cart.occasionId && { occasionId: appState.occasion }),
      ...(cart.storeNumber && { storeNumber: store?.storeNumber }),
    }
  );
}

export const withTip = (cart: Cart, tip = 0): Cart => ({
  ...cart,
  tip,
  total: cart.total - (cart.tip ?? 0) + tip,
});

/**
 * Tells the customer that the cart has changed, on another phone or through a lost answer, and shows it. The order
 * wasn't sent.
 */
export const showChangedOrder =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { cart, store } = getState().order;
    const isEmpty = !cart?.items.length;
    showToast({
      type: 'errorToast',
      text1: isEmpty ? 'Your cart is empty now' : 'Your order has changed',
      text2: isEmpty
        ? 'Please add something before you order.'
        : 'Please check it and place your order again.',
      props: { dismissable: true },
    });
    if (cart?.occasionId) dispatch(setOccasion(cart.occasionId));
    if (!cart?.storeNumber || cart.storeNumber === store?.storeNumber) return;
    const { storeInfo } = storeApiInfo.endpoints;
    const { data } = await dispatch(storeInfo.initiate(cart.storeNumber, { subscribe: false }));
    if (data) dispatch(OrderActions.setStore(data));
  };
