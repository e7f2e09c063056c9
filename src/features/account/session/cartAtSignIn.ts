import {
  type Cart,
  currentSession,
  DiningOccasion,
  inTime,
  isRefusal,
  OrderActions,
  orderApiCart,
  patience,
} from 'client-core';
import { duringHandOver } from '#/features/cart/cartHandOver';
import { removeUnfitLines } from '#/features/cart/removeUnfitLines';
import { endInTime } from '#/foundation/endInTime';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { timeToCome } from '#/foundation/stores/scheduleAhead';
import { appCopy } from '#/foundation/texts/copy';
import { wait } from '#/foundation/wait';
import { showToast } from '#/platform/toast';
import { setItemsRemovedFromCart } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { readCustomerId } from '#/state/readCustomerId';
import type { AppDispatch, RootState } from '#/state/rootState';

const { createCustomerCart, getCart, reassignCustomerCart } = orderApiCart.endpoints;

const anew = { patience, forceRefetch: true };

/** Milliseconds before a second try, which would otherwise meet the same broken connection. */
const pause = 2_000;

/** Reads the customer's id, twice if need be, because the cart can't be transferred without it. */
const findId = () => async (dispatch: AppDispatch) =>
  (await dispatch(readCustomerId(anew))) ??
  (await wait(pause).then(() => dispatch(readCustomerId({ forceRefetch: true }))));

/** The id of the guest whose cart the member takes over when signing in. Nothing if the cart is empty. */
export const findGuestWithCart =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<string | undefined> => {
    const state = getState();
    if (!orderSelectors.cartHasItemsSelector(state)) return undefined;
    const { savedGuestID } = state.appState;
    // The saved id is cleared when a sign-in is cancelled, so it may have to be requested again.
    return savedGuestID || !state.customer.isGuest ? savedGuestID : dispatch(findId());
  };

/**
 * Transfers the guest's cart to the member who has signed in. If there is nothing to transfer, creates a new cart at
 * the same store, because the service would treat the guest's as expired. Only waits if there are items to transfer.
 */
export const takeOverCart =
  (guestId?: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { cart } = getState().order;
    if (!cart?.items.length) return void duringHandOver(dispatch(makeOwnCart(cart)));
    const handOver = async () => {
      const session = currentSession();
      // After a sign-out, the cart would go to the next customer.
      if ((await dispatch(reassignCart(guestId))) || session.aborted) return;
      const ownCart = await dispatch(makeOwnCart(cart));
      // The member's cart has the items, so only the answer was lost.
      if (ownCart?.items.length || session.aborted) return;
      const { title, body } = appCopy.cart.reassignCartErr;
      showToast({ type: 'errorToast', text1: title, text2: body });
    };
    await inTime(duringHandOver(handOver())).catch(report);
  };

/** Transfers the guest's cart. Returns whether it worked. */
const reassignCart = (currentCustomerID?: string) => async (dispatch: AppDispatch) => {
  const session = currentSession();
  const newCustomerID = currentCustomerID && (await dispatch(findId()));
  if (!newCustomerID || session.aborted) return false;
  if (currentCustomerID === newCustomerID) report("Same customer ID's");
  const change = { newCustomerID, currentCustomerID };
  const reassign = () => endInTime(dispatch(reassignCustomerCart.initiate(change, { track: false })));
  let { error } = await reassign();
  if (error && !isRefusal(error)) {
    await wait(pause);
    if (!session.aborted) ({ error } = await reassign());
  }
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
    const { data: cart } = await endInTime(dispatch(createCustomerCart.initiate(wanted, { track: false })));
    if (!cart) return undefined;
    // The cart may contain items from an earlier visit to another store.
    const { removedItems, failedIds } = await removeUnfitLines(cart, cart.items);
    if (!failedIds) dispatch(setItemsRemovedFromCart(removedItems));
    return cart;
  };

function report(message: unknown): void {
  recordAppError({ file: 'useKorvuAuth', location: 'reassignCustomerCart', message });
}
