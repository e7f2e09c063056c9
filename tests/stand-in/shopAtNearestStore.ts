import {
  CoreConfigActions,
  OrderActions,
  korvuApiAuth,
  makeStore,
  orderApiCart,
  storeApiLocalization,
} from 'client-core';
import type { Services } from './startServices';

/** A guest with an empty carryout cart at the nearest restaurant, in a core that knows these services alone. */
export async function shopAtNearestStore(services: Services) {
  process.env.EXPO_PUBLIC_CORE_STAGING_HOST = services.address;
  process.env.EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST = services.address;
  const store = makeStore();
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  store.dispatch(CoreConfigActions.setAuthChannel('Android'));
  await store.dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate('app')).unwrap();

  const search = { occasionId: 'CARRYOUT', postalCode: '75024' } as const;
  const [nearest] = await store
    .dispatch(storeApiLocalization.endpoints.storeSearch.initiate(search))
    .unwrap();
  if (!nearest) throw new Error('No store was found.');
  store.dispatch(OrderActions.setStore(nearest));
  const wanted = { storeNumber: nearest.storeId, occasion: 'CARRYOUT' } as const;
  await store.dispatch(orderApiCart.endpoints.createCustomerCart.initiate(wanted)).unwrap();
  return { store, storeNumber: nearest.storeId };
}
