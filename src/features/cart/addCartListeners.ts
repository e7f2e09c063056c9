import { isAnyOf } from '@reduxjs/toolkit';
import { OrderActions, orderApiCart } from 'client-core';
import type { StartAppListening } from '#/state/startAppListening';

/** Keeps the app's copy of the cart in step with the service's. */
export function addCartListeners(startListening: StartAppListening) {
  const { createCustomerCart, getCart, reassignCustomerCart } = orderApiCart.endpoints;

  startListening({
    matcher: getCart.matchFulfilled,
    effect: ({ payload }, { dispatch }) => {
      dispatch(OrderActions.setCart(payload));
    },
  });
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
}
