import { type Cart, DiningOccasion, OrderActions, orderApiCart, inTime } from 'client-core';
import { duringHandOver } from '#/features/cart/cartHandOver';
import { removeUnfitLines } from '#/features/cart/removeUnfitLines';
import { endInTime } from '#/foundation/endInTime';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { timeToCome } from '#/foundation/stores/scheduleAhead';
import { appCopy } from '#/foundation/texts/copy';
import { showToast } from '#/platform/toast';
import { setItemsRemovedFromCart } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { readCustomerId } from '#/state/readCustomerId';
import type { AppDispatch, RootState } from '#/state/rootState';

const { createCustomerCart, getCart, reassignCustomerCart } = orderApiCart.endpoints;

/** Milliseconds for each step, and for all that the customer waits for. */
const patience = 10_000;
const anew = { patience, forceRefetch: true };

/** The id of the guest whose cart the customer who signs in takes over; none when there is nothing in it. */
export const findGuestWithCart =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<string | undefined> => {
    const state = getState();
    if (!orderSelectors.cartHasItemsSelector(state)) return undefined;
    const { savedGuestID } = state.appState;
    // A sign-in that was given up has taken the id with it.
    return savedGuestID || !state.customer.isGuest ? savedGuestID : dispatch(readCustomerId(anew));
  };

/**
 * Gives the customer who has signed in the guest's cart, or else their own at the order's store: the former one isn't
 * theirs, and the service would call it expired. Only lines that are handed over are worth waiting for.
 */
export const takeOverCart =
  (guestId?: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { cart } = getState().order;
    if (!cart?.items.length) return void duringHandOver(dispatch(makeOwnCart(cart)));
    const handOver = async () => {
      if (await dispatch(reassignCart(guestId))) return;
      const ownCart = await dispatch(makeOwnCart(cart));
      // Then only the answer was lost.
      if (ownCart?.items.length) return;
      const { title, body } = appCopy.cart.reassignCartErr;
      showToast({ type: 'errorToast', text1: title, text2: body });
    };
    await inTime(duringHandOver(handOver()), patience).catch(report);
  };

/** Whether the guest's lines have become the customer's. */
const reassignCart = (currentCustomerID?: string) => async (dispatch: AppDispatch) => {
  const newCustomerID = currentCustomerID && (await dispatch(readCustomerId(anew)));
  if (!newCustomerID) return false;
  if (currentCustomerID === newCustomerID) report("Same customer ID's");
  const change = { newCustomerID, currentCustomerID };
  const { error } = await endInTime(
    dispatch(reassignCustomerCart.initiate(change, { track: false })),
    patience,
  );
  if (error) report(error);
  else await dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));
  return !error;
};

const makeOwnCart =
  (former?: Cart) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Cart | undefined> => {
    dispatch(OrderActions.clearCart());
    const { order, appState } = getState();
    const { occasionId: occasion = appState.occasion, deliveryAddress } = former ?? {};
    if (!order.store || (occasion === DiningOccasion.DELIVERY && !deliveryAddress)) return undefined;
    const wanted = {
      storeNumber: order.store.storeNumber,
      occasion,
      deliveryAddress,
      requestedTime: timeToCome(former?.requestedTime),
    };
    const { data: cart } = await endInTime(
      dispatch(createCustomerCart.initiate(wanted, { track: false })),
      patience,
    );
    if (!cart) return undefined;
    // It may hold lines of an earlier visit, to another store.
    const { removedItems, failedIds } = await removeUnfitLines(cart, cart.items);
    if (!failedIds) dispatch(setItemsRemovedFromCart(removedItems));
    return cart;
  };

function report(message: unknown): void {
  recordAppError({ file: 'useKorvuAuth', location: 'reassignCustomerCart', message });
}
