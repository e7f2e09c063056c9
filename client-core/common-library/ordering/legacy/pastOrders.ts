/*
 * Adds a favorite or a past order to a cart by fetching the list it belongs to, finding the order
 * and its store there, and posting the order. The two exported functions differ only in the Wanted
 * description they hand to reorder. That function picks the target cart, creates one if the order
 * state has none, and stops at the first failure.
 */
import { transformBvdCartToCart } from './bvdCart';
import {
  addFavoriteToCart,
  addHistoricalOrderToCart,
  createCart,
  localizeToStore,
  type FavoriteOrder,
  type HistoricalOrder,
} from './cartHelpers';
import type { DiningOccasion } from '../../model/domainEnums';
import type { Store } from '../../model/store';
import { snakeToCamel } from '../../network/keyCase';
import { coreState, type RequestApi, type Send } from '../../network/requestTypes';
import type { CartResult } from '../cart/cartRequest';
import { inTurn } from '../cart/cartTurns';

/*
 * Adding a saved or past order to a cart. The legacy ordering service has these orders, whichever service holds the
 * cart.
 */

export function addFavoriteOrder(
  favorite: FavoriteOrder,
  api: RequestApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const wanted: Wanted = {
    list: 'favorites',
    isIt: ({ favoriteId }) => favoriteId === favorite.favoriteId,
    cartId: favorite.cartId,
    addTo: (cartId) => addFavoriteToCart(send, favorite, cartId),
    noneAtAll: 'No favorites found.',
    notFound: 'Favorite not found.',
    noStore: 'No store found for this favorite.',
  };
  // The whole sequence is one task for inTurn, from reading the list to adding the order.
  return inTurn(() => reorder(wanted, api, send));
}

export function addHistoricalOrder(
  historical: HistoricalOrder,
  api: RequestApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const wanted: Wanted = {
    list: 'orders',
    isIt: ({ orderId }) => orderId === historical.orderId,
    cartId: historical.cartId,
    addTo: (cartId) => addHistoricalOrderToCart(send, historical, cartId),
    noneAtAll: 'No previous orders found.',
    notFound: 'Order not found.',
    noStore: 'Store not found for this order.',
  };
  return inTurn(() => reorder(wanted, api, send));
}

type PastOrder = {
  favoriteId?: string;
  orderId?: string;
  storeNumber?: string;
  occasionId?: DiningOccasion;
};
type PastOrders = { count?: number; favorites?: PastOrder[]; orders?: PastOrder[]; stores?: Store[] };

type Wanted = {
  /** The path of the list, and the name of the field with the orders in its reply. */
  list: 'favorites' | 'orders';
  isIt: (order: PastOrder) => boolean;
  cartId?: string;
  addTo: (cartId: string) => ReturnType<typeof addFavoriteToCart>;
  noneAtAll: string;
  notFound: string;
  noStore: string;
};

/** Adds the order to the current cart, or to a new one at the order's store. */
async function reorder(wanted: Wanted, api: RequestApi, send: Send): Promise<CartResult> {
  const reply = await send({ url: `/${wanted.list}`, method: 'get' });
  if (reply.error) return { error: reply.error };
  const { count, stores, [wanted.list]: orders } = snakeToCamel<PastOrders>(reply.data);
  // A missing or zero count is reported as having no orders, before the list itself is looked at.
  if (!count) return { error: wanted.noneAtAll };
  const order = orders?.find(wanted.isIt);
  if (!order) return { error: wanted.notFound };
  const { occasionId, storeNumber = '' } = order;
  const store = stores?.find((candidate) => candidate.storeNumber === storeNumber);
  if (!store) return { error: wanted.noStore };

  const current = coreState(api).order;
  let target = current.cartId;
  if (target) {
    // Two missing occasions also count as equal.
    const isSamePlace = storeNumber === current.store?.storeNumber && occasionId === current.cart?.occasionId;
    // The requested cart is used just when store and occasion match the current order. With c1
    // current and c2 requested, a match gives c2, otherwise the target stays c1.
    if (isSamePlace && wanted.cartId) target = wanted.cartId;
  } else {
    const { address1, city, postalCode, state } = store;
    const place = { address1, city, postalCode, state, occasionId };
    // The store found by this search, not the one from the list, supplies the token for
    // createCart.
    const found = await localizeToStore(send, { ...place, geocodeValidate: true, limit: 1 });
    if (found.error) return { error: found.error };
    if (!found.data) return { error: wanted.noStore };
    // This also stores the new cart's id, and that is not undone if adding the order fails below.
    const created = await createCart(send, found.data, api.dispatch);
    if (!created.data) return { error: created.error };
    target = created.data.cartId ?? '';
  }
  const { data, error } = await wanted.addTo(target);
  // The cart is returned but not put into the store here, unlike in changeCart.
  return error ? { error } : { data: transformBvdCartToCart(data) };
}
