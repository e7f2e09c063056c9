import { type Cart, getStore, OrderActions, orderApiCart, storeApiLocalization } from 'client-core';
import { callServices, changeCart, tollanPizza } from '../stand-in/callServices';
import type { Services } from '../stand-in/startServices';

/** Takes the customer of the running store to the nearest restaurant, and puts so many pizzas into the cart. */
export async function fillCart(services: Services, lines = 1): Promise<Cart> {
  const { dispatch, getState } = getStore();
  const { storeSearch } = storeApiLocalization.endpoints;
  const { createCustomerCart, getCart } = orderApiCart.endpoints;

  const search = { occasionId: 'CARRYOUT', postalCode: '75024' } as const;
  const [store] = await dispatch(storeSearch.initiate(search, { track: false })).unwrap();
  if (!store) throw new Error('No store was found.');
  dispatch(OrderActions.setStore(store));
  const wanted = { storeNumber: store.storeId, occasion: 'CARRYOUT' } as const;
  await dispatch(createCustomerCart.initiate(wanted, { track: false })).unwrap();

  const call = callServices(services, getState().customer.authToken);
  const products = [{ configuredProduct: tollanPizza, quantity: 1, raiseOnConflict: true }];
  for (let line = 0; line < lines; line += 1) await changeCart(call, 'POST', '/items', { products });
  return dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false })).unwrap();
}
