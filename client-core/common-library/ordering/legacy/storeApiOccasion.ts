/*
 * Adds a mutation to storeApi that moves a legacy cart to another occasion. It first searches for
 * stores that serve the new occasion and goes on only if the current store is found among them.
 * That store goes into the state, then the items of the old cart are read and posted as a new
 * cart, whose id and contents replace those in the state. A step that fails ends the mutation with
 * its error, so the later requests are not sent.
 */
import { transformBvdCartToCart } from './bvdCart';
import { cartPath } from './cartRequests';
import type { Cart } from '../../model/cart';
import { DiningOccasion } from '../../model/domainEnums';
import type { OccasionChange, Store } from '../../model/store';
import { camelToSnake, snakeToCamel } from '../../network/keyCase';
import { coreState, type RequestApi, type RequestError, type Send } from '../../network/requestTypes';
import { storeApi } from '../../network/storeApi';
import { OrderActions } from '../../store/orderSlice';

export const storeApiOccasion = storeApi.injectEndpoints({
  endpoints: (builder) => ({
    /** Changes the occasion of a legacy cart by creating a new cart with the same lines at the same store. */
    changeOccasionWithCart: builder.mutation<Cart, OccasionChange>({
      queryFn: async (change, api, _options, send) => {
        const { cartId, store } = coreState(api).order;
        if (!store) return { error: 'User has not localized to a store' };
        if (!cartId) return { error: 'User has no existing cart' };

        // Delivery is searched with the address in the change itself, other occasions with the
        // search address kept in the customer state.
        const found = await (change.occasionId === DiningOccasion.DELIVERY
          ? findDeliveryStore(change, store, send)
          : findStore(change, store, api, send));
        if ('error' in found) return found as { error: RequestError };
        api.dispatch(OrderActions.setStore(found.store));

        const old = await send({ url: cartPath(cartId), method: 'get' });
        if (old.error) return { error: old.error };
        const { items = [] } = old.data as { items?: unknown[] };
        // The token comes from the store just found, not from the one read at the start, since
        // that one is the store as it was before the change.
        const created = await send({
          url: '/carts',
          method: 'post',
          data: { items },
          headers: { Localization: found.store.token ?? '' },
        });
        if (created.error) return { error: created.error };

        const cart = transformBvdCartToCart(created.data);
        api.dispatch(OrderActions.setCartId(cart.cartId ?? ''));
        api.dispatch(OrderActions.setCart(cart));
        return { data: cart };
      },
    }),
  }),
});

export const { useChangeOccasionWithCartMutation } = storeApiOccasion;

/** A failed search for delivery is passed on as a whole, so its error is one level deeper than others. */
type Found = { store: Store } | { error: RequestError | { error: RequestError } };

/** The service's code for an address outside every delivery area. */
const noDeliveryStore = '0703';

async function findDeliveryStore(change: OccasionChange, current: Store, send: Send): Promise<Found> {
  const { address1, city, occasionId, postalCode, state } = change;
  if (!address1 || !city || !postalCode || !state) {
    return { error: 'Address for delivery is missing or incomplete' };
  }
  const { data, error } = await search(send, { address1, city, occasionId, postalCode, state });
  // An error with the code '0703' becomes the plain message. Another error is wrapped once more,
  // so the caller receives { error: { error } }.
  if (error) {
    const reason = typeof error === 'object' && 'data' in error ? error.data : undefined;
    const isOutOfRange = typeof reason === 'object' && reason.errorCode === noDeliveryStore;
    return { error: isOutOfRange ? 'No delivery store found' : { error } };
  }
  // Just the first result counts for delivery, unlike in findStore, which looks through the whole
  // list. If the reply is [B, A] and the current store is A, the change is refused. An empty reply
  // is refused too.
  const [store] = storesIn(data);
  return store?.storeId === current.storeId
    ? { store }
    : { error: 'Can not change to delivery with this store' };
}

async function findStore(
  { occasionId }: OccasionChange,
  current: Store,
  api: RequestApi,
  send: Send,
): Promise<Found> {
  // Without a search address the four fields are undefined, and the search is still sent with the
  // occasion.
  const { address1, city, postalCode, state } = coreState(api).customer.searchAddress ?? {};
  const { data, error } = await search(send, { address1, city, occasionId, postalCode, state });
  if (error) return { error };
  const store = storesIn(data).find(({ storeId }) => storeId === current.storeId);
  return store ? { store } : { error: 'The store does not serve this occasion' };
}

function search(send: Send, change: OccasionChange) {
  return send({ url: '/stores/search', method: 'post', data: camelToSnake(change) });
}

function storesIn(reply: unknown): Store[] {
  return snakeToCamel<Store[] | null>(reply) ?? [];
}
