import { type Cart, getStore, orderApiCart } from 'client-core';
import { callServices, changeCart, tollanPizza } from '../stand-in/callServices';
import { openNearestStore } from '../stand-in/openNearestStore';
import type { Services } from '../stand-in/startServices';

/** Selects the nearest restaurant for the current customer and adds the given number of pizzas to the cart. */
export async function fillCart(services: Services, lines = 1): Promise<Cart> {
  const { dispatch, getState } = getStore();
  await openNearestStore(getStore());
  const call = callServices(services, getState().customer.authToken);
  const products = [{ configuredProduct: tollanPizza, quantity: 1, raiseOnConflict: true }];
  for (let line = 0; line < lines; line += 1) await changeCart(call, 'POST', '/items', { products });
  const { getCart } = orderApiCart.endpoints;
  return dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false })).unwrap();
}
