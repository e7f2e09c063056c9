/*
 * Sends the separate requests that end in a filled cart: find a store, create an empty cart under
 * that store's token, then post the order to the cart's path. An error reply is returned as an
 * Outcome and not thrown, so callers must check for it before they go on.
 */
import { cartPath } from './cartRequests';
import type { Cart } from '../../model/cart';
import type { Store, StoreSearchPayload } from '../../model/store';
import { camelToSnake, snakeToCamel } from '../../network/keyCase';
import type { RequestApi, RequestError, Send } from '../../network/requestTypes';
import { OrderActions } from '../../store/orderSlice';

/* Steps for adding a saved or past order to a cart of the legacy ordering service. */

type Outcome<Data> = { data: Data; error?: undefined } | { error: RequestError; data?: undefined };

export type FavoriteOrder = { favoriteId: string; cartId?: string };
export type HistoricalOrder = { orderId: string; cartId?: string };

/** The first store found that has a number. */
export async function localizeToStore(
  send: Send,
  search: StoreSearchPayload,
): Promise<Outcome<Store | undefined>> {
  const { data, error } = await send({ url: '/stores/search', method: 'post', data: camelToSnake(search) });
  if (error) return { error };
  const stores = snakeToCamel<Store[] | null>(data) ?? [];
  // When no store in the reply has a number, data is undefined without an error, so a caller must
  // check for both.
  return { data: stores.find((store) => store.storeNumber) };
}

export async function createCart(
  send: Send,
  store: Pick<Store, 'token'>,
  dispatch: RequestApi['dispatch'],
): Promise<Outcome<Partial<Cart>>> {
  const headers = { Localization: store.token ?? '' };
  const { data, error } = await send({ url: '/carts', method: 'post', data: { items: [] }, headers });
  if (error) return { error };
  const cart = snakeToCamel<Partial<Cart>>(data);
  // Puts the new id in the store right away, so requests that take the cart's id from the order
  // state can use this cart before an order has been added.
  dispatch(OrderActions.setCartId(cart.cartId ?? ''));
  return { data: cart };
}

export function addFavoriteToCart(send: Send, favorite: FavoriteOrder, cartId: string) {
  return addToCart(send, `${cartPath(cartId)}/favorites`, favorite);
}

export function addHistoricalOrderToCart(send: Send, order: HistoricalOrder, cartId: string) {
  return addToCart(send, `${cartPath(cartId)}/orders`, order);
}

async function addToCart(send: Send, url: string, order: object): Promise<Outcome<unknown>> {
  const { data, error } = await send({ url, method: 'post', data: camelToSnake(order) });
  // The reply only gets camelCase keys here; making a Cart of it is left to the caller.
  return error ? { error } : { data: snakeToCamel(data) };
}
