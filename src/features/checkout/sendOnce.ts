import {
  currentSession,
  hasServiceFailed,
  isOrderInDoubt,
  isSameOrder,
  OrderActions,
  type OrderResponse,
  paymentApiTokenization,
  type PlaceOrderPayload,
} from 'client-core';
import { wait } from '#/foundation/wait';
import { setUnansweredOrder, type UnansweredOrder } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { findUnansweredOrder } from './unansweredOrder';

type Outcome = {
  order?: OrderResponse;
  error?: unknown;
  /** Nobody knows yet whether the store has it. */
  isInDoubt: boolean;
};

/** The store may take its time over an order whose answer was lost at once. In milliseconds. */
const pausesBetweenLooks = [0, 2_000, 4_000];

/** Sends an order. The phone keeps what was sent until it is known what became of it, also over a restart. */
export const sendOnce =
  (payload: PlaceOrderPayload, sent: UnansweredOrder) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Outcome> => {
    const session = currentSession();
    const { cart: ordered } = getState().order;
    // One that this one overtakes, or that isn't this customer's, is looked for afterwards.
    const { unansweredOrder: former } = getState().appState;
    const settled = (outcome: Omit<Outcome, 'isInDoubt'>) => {
      dispatch(setUnansweredOrder(former));
      return { ...outcome, isInDoubt: false };
    };
    dispatch(setUnansweredOrder(sent));
    const { placeCustomerOrder } = paymentApiTokenization.endpoints;
    const { data, error } = await dispatch(placeCustomerOrder.initiate(payload, { track: false }));
    if (data) return settled({ order: data });
    if (!isOrderInDoubt(error)) return settled({ error });

    if (hasServiceFailed(error)) dispatch(setUnansweredOrder({ ...sent, isOver: true }));
    let found: OrderResponse | null | undefined;
    for (const pause of pausesBetweenLooks) {
      await wait(pause);
      if (!session.aborted) found = await dispatch(findUnansweredOrder());
      // Another customer's orders tell nothing of it.
      if (session.aborted) return { error, isInDoubt: true };
      if (found) {
        dispatch(OrderActions.setOrderId(found.orderId));
        // The customer may have begun another one by now.
        const { cart } = getState().order;
        if (ordered && cart && isSameOrder(ordered, cart)) dispatch(OrderActions.clearCart());
        return settled({ order: found });
      }
    }
    return found === null ? settled({ error }) : { error, isInDoubt: true };
  };
