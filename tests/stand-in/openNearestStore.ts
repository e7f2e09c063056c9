/*
 * Searches by a fixed postal code, stores the first result in the core's state and creates a cart
 * there; it throws if any of this fails.
 */
import { type CoreStore, OrderActions, orderApiCart, storeApiLocalization } from 'client-core';

/** Selects the nearest restaurant in the core's store, with an empty carryout cart. */
export async function openNearestStore({ dispatch }: Pick<CoreStore, 'dispatch'>) {
  const { storeSearch } = storeApiLocalization.endpoints;
  const { createCustomerCart } = orderApiCart.endpoints;
  const search = { occasionId: 'CARRYOUT', postalCode: '75024' } as const;
  // Takes the first result, so "nearest" depends on the order of the search results.
  const [store] = await dispatch(storeSearch.initiate(search, { track: false })).unwrap();
  if (!store) throw new Error('No store was found.');
  dispatch(OrderActions.setStore(store));
  const wanted = { storeNumber: store.storeId, occasion: 'CARRYOUT' } as const;
  await dispatch(createCustomerCart.initiate(wanted, { track: false })).unwrap();
  return store;
}
