import { isAnyOf } from '@reduxjs/toolkit';
import { OrderActions, orderApiCart } from 'client-core';
import type { StartAppListening } from '#/state/startAppListening';

/** Has a cart that was made or handed over read; the core puts whatever it reads into the order, the newest last. */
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
}
