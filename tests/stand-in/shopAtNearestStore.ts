import { CoreConfigActions, korvuApiAuth, makeStore } from 'client-core';
import { openNearestStore } from './openNearestStore';
import type { Services } from './startServices';

/** A guest with an empty carryout cart at the nearest restaurant, using only the core and these services. */
export async function shopAtNearestStore(services: Services) {
  process.env.EXPO_PUBLIC_CORE_STAGING_HOST = services.address;
  process.env.EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST = services.address;
  const store = makeStore();
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  store.dispatch(CoreConfigActions.setAuthChannel('Android'));
  await store.dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate('app')).unwrap();
  const nearest = await openNearestStore(store);
  return { store, storeNumber: nearest.storeId };
}
