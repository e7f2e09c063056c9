import {
  type Cart,
  type CartRecipient,
  DiningOccasion,
  isSessionEnded,
  orderApi,
  orderApiCart,
  type Store,
} from 'client-core';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { showToast, type ToastRequest } from '#/platform/toast';
import appStateSelectors from '#/state/appStateSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';

/* The steps that prepare the service's cart for the order. Each returns whether to go on. */

const { createCustomerCart, updateCartRecipient, updateTip } = orderApiCart.endpoints;

/** Waits for running changes of the cart, such as a tip, which affect the total. Returns their results. */
export const awaitCartChanges = () => async (dispatch: AppDispatch) =>
  Promise.all(
    // A gift card is checked by the same service, but isn't part of the cart.
    dispatch(orderApi.util.getRunningMutationsThunk()).filter(
      ({ arg }) => arg.endpointName !== 'checkBvGiftCardBalance',
    ),
  );

/** Removes the tip from an order that is paid in person. It may be left from another payment method. */
export const dropTip =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    if (!getState().order.cart?.tip) return true;
    const { error } = await dispatch(updateTip.initiate(0, { track: false }));
    return !error || fail('updateTip', error, orderFailed);
  };

export const setRecipient =
  (recipient: CartRecipient) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    const { error } = await dispatch(updateCartRecipient.initiate(recipient, { track: false }));
    return !error || fail('updateCartRecipient', error, orderFailed);
  };

/** Changing the instructions means creating the cart again, because they are part of its address. */
export const updateDeliveryInstructions =
  (deliveryInstructions: string, { deliveryAddress, requestedTime }: Cart, { storeNumber }: Store) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    if (deliveryInstructions === (deliveryAddress?.deliveryInstructions ?? '')) return true;
    const isCarryout = appStateSelectors.isCarryoutSelector(getState());
    const wanted = {
      deliveryAddress: { ...deliveryAddress, deliveryInstructions },
      occasion: isCarryout ? DiningOccasion.CARRYOUT : DiningOccasion.DELIVERY,
      storeNumber,
      ...(requestedTime && { requestedTime }),
    };
    const { error } = await dispatch(createCustomerCart.initiate(wanted, { track: false }));
    const text1 = appCopy.checkout.deliveryInstructionsUpdateError;
    return !error || fail('updateDeliveryInstructions', error, { text1, props: { dismissable: true } });
  };

const orderFailed = { text1: 'There was an issue with your order, please try again', text2: 'Order failed' };

function fail(step: string, message: unknown, toast: ToastRequest): false {
  recordAppError({ file: 'useCheckoutModal', location: `handleCheckoutButton:${step}`, message });
  if (!isSessionEnded(message)) showToast({ type: 'errorToast', ...toast });
  return false;
}
