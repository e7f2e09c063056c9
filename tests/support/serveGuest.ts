import { CoreConfigActions, getStore, korvuApiAuth, OrderActions } from 'client-core';
import { cachesToSettle, reachServices } from './reachServices';
import { startServices } from '../stand-in/startServices';

/** Starts services for one test file and signs in a guest. */
export async function serveGuest() {
  const services = await startServices();
  reachServices(services);
  getStore().dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  await signInAsGuest();
  const close = async () => {
    // Without a cart, the app no longer looks for what became of a lost change.
    getStore().dispatch(OrderActions.clearCart());
    await cachesToSettle();
    await services.close();
  };
  return { ...services, close };
}

/** Each guest has their own cart. */
export const signInAsGuest = () =>
  getStore()
    .dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate('app', { track: false }))
    .unwrap();
