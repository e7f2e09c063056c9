import { isAnyOf, isRejected } from '@reduxjs/toolkit';
import { isCartInDoubt, OrderActions, orderApiCart } from 'client-core';
import { setOccasion } from '#/state/appStateSlice';
import type { StartAppListening } from '#/state/startAppListening';

/** Milliseconds between two requests. */
const firstPause = 2_000;
const longestPause = 8_000;

/** Fetches the cart after it was created or handed over. The core stores every fetched cart as the current one. */
export function addCartListeners(startListening: StartAppListening) {
  const { createCustomerCart, getCart, reassignCustomerCart } = orderApiCart.endpoints;

  startListening({
    matcher: isAnyOf(
      createCustomerCart.matchFulfilled,
      reassignCustomerCart.matchFulfilled,
      OrderActions.setCartId.match,
    ),
    effect: (_action, { dispatch }) => {
      void dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));
    },
  });

  // The cart may have been changed on another phone, or by a request whose answer was lost.
  startListening({
    actionCreator: OrderActions.setCart,
    effect: ({ payload: { occasionId } }, { dispatch, getOriginalState }) => {
      const { appState, order } = getOriginalState();
      const isChoosingPlace = order.cart?.occasionId && order.cart.occasionId !== appState.occasion;
      if (occasionId && occasionId !== appState.occasion && !isChoosingPlace) {
        dispatch(setOccasion(occasionId));
      }
    },
  });

  // After a change without an answer, the screen may not show what the store will get. So the cart is fetched until it
  // is certain again.
  startListening({
    predicate: (action) => isRejected(action) && isCartInDoubt(),
    effect: async (_action, { delay, dispatch, getState, subscribe, unsubscribe }) => {
      unsubscribe();
      const isShownInDoubt = () => getState().order.cart !== undefined && isCartInDoubt();
      for (let pause = firstPause; isShownInDoubt(); pause = Math.min(2 * pause, longestPause)) {
        await delay(pause);
        // The customer's next change may have resolved it.
        if (!isShownInDoubt()) break;
        const reading = getCart.initiate(undefined, { forceRefetch: true, subscribe: false });
        if ((await dispatch(reading)).data) break;
      }
      subscribe();
    },
  });
}
