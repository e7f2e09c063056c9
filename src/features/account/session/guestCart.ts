import { customerApiAccount, orderApiCart } from 'client-core';
import { appCopy } from '#/foundation/copy';
import { recordAppError } from '#/foundation/errorReporting';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';
import { ToastType } from '#/ui/ToastType';

const { customerInfo } = customerApiAccount.endpoints;
const { getCart, reassignCustomerCart } = orderApiCart.endpoints;

/** The id of the guest whose cart the customer who signs in takes over; none when there is nothing in it. */
export const findGuestWithCart =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<string | undefined> => {
    const state = getState();
    if (!orderSelectors.cartHasItemsSelector(state)) return undefined;
    const { savedGuestID } = state.appState;
    if (savedGuestID || !state.customer.isGuest) return savedGuestID;
    // A sign-in that was given up has taken the id with it.
    const { data } = await dispatch(
      customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }),
    );
    return data?.customerId;
  };

/** Moves a guest's cart to the customer who has signed in. A failure is told to the customer and goes no further. */
export const handOverCart =
  (currentCustomerID: string, newCustomerID: string) =>
  async (dispatch: AppDispatch): Promise<void> => {
    if (currentCustomerID === newCustomerID) report("Same customer ID's");
    try {
      const change = { newCustomerID, currentCustomerID };
      await dispatch(reassignCustomerCart.initiate(change, { track: false })).unwrap();
      await dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));
    } catch (error) {
      const { title, body } = appCopy.cart.reassignCartErr;
      showToast({ type: ToastType.errorToast, text1: title, text2: body });
      report(error);
    }
  };

function report(message: unknown): void {
  recordAppError({ file: 'useKorvuAuth', location: 'reassignCustomerCart', message });
}
