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
  /** It is still unknown whether the store has the order. */
  isInDoubt: boolean;
};

/** Milliseconds before each lookup of an order whose answer was lost. It may take a moment to arrive at the store. */
const pausesBetweenLooks = [0, 2_000, 4_000];

/** Sends an order. What was sent is stored on the phone until the order's fate is known, even across restarts. */
export const sendOnce =
  (payload: PlaceOrderPayload, sent: UnansweredOrder, isOrderedAgain: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Outcome> => {
    const session = currentSession();
    const { cart: ordered } = getState().order;
    // An earlier order in doubt, which will be looked up again after this one.
    const { unansweredOrder: former } = getState().appState;
    const settled = (outcome: Omit<Outcome, 'isInDoubt'>) => {
      const isOvertaken = former?.isOvertaken || (isOrderedAgain && outcome.order !== undefined);
      dispatch(setUnansweredOrder(former && { ...former, isOvertaken }));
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
      // After signing out, the order can't be looked up any more.
      if (session.aborted) return { error, isInDoubt: true };
      if (found) {
        dispatch(OrderActions.setOrderId(found.orderId));
        // Only clears the cart if the customer hasn't started another order.
        const { cart } = getState().order;
        if (ordered && cart && isSameOrder(ordered, cart)) dispatch(OrderActions.clearCart());
        return settled({ order: found });
      }
    }
    return found === null ? settled({ error }) : { error, isInDoubt: true };
  };
