import type { Cart } from '../model/cart';
import type { DiningOccasion } from '../model/domainEnums';
import type { Store } from '../model/store';
import { snakeToCamel } from '../network/snakeToCamel';
import { transformBvdCartToCart } from './bvdCart';
import {
  addFavoriteToCart,
  addHistoricalOrderToCart,
  createCart,
  localizeToStore,
  type FavoriteOrder,
  type HistoricalOrder,
} from './cartHelpers';
import { orderApiCartLines } from './cartLines';
import { coreState, failure, type RequestApi, type Send } from './cartRequest';

/** Puts a saved or past order into a cart; the legacy ordering service has both, whichever service holds the cart. */
export const orderApiPastOrders = orderApiCartLines.injectEndpoints({
  endpoints: (builder) => ({
    addFavoriteOrder: builder.mutation<Cart, FavoriteOrder>({
      queryFn: async (favorite, api, _options, send) => {
        const reply = await send({ url: '/favorites', method: 'get' });
        if (reply.error) return { error: reply.error };
        const { count, favorites, stores } = snakeToCamel<PastOrders & { favorites?: PastOrder[] }>(
          reply.data,
        );
        if (!count) return failure('No favorites found.');
        const order = favorites?.find(({ favoriteId }) => favoriteId === favorite.favoriteId);
        if (!order) return failure('Favorite not found.');
        const store = storeOf(order, stores);
        if (!store) return failure(favoriteWithoutStore);
        return reorder(
          { order, store, cartId: favorite.cartId, absence: favoriteWithoutStore },
          api,
          send,
          (cartId) => addFavoriteToCart(send, favorite, cartId),
        );
      },
      invalidatesTags: ['Cart'],
    }),

    addHistoricalOrder: builder.mutation<Cart, HistoricalOrder>({
      queryFn: async (historical, api, _options, send) => {
        const reply = await send({ url: '/orders', method: 'get' });
        if (reply.error) return { error: reply.error };
        const { count, orders, stores } = snakeToCamel<PastOrders & { orders?: PastOrder[] }>(reply.data);
        if (!count) return failure('No previous orders found.');
        const order = orders?.find(({ orderId }) => orderId === historical.orderId);
        if (!order) return failure('Order not found.');
        const store = storeOf(order, stores);
        if (!store) return failure(orderWithoutStore);
        return reorder(
          { order, store, cartId: historical.cartId, absence: orderWithoutStore },
          api,
          send,
          (cartId) => addHistoricalOrderToCart(send, historical, cartId),
        );
      },
      invalidatesTags: ['Cart'],
    }),
  }),
});

const favoriteWithoutStore = 'No store found for this favorite.';
const orderWithoutStore = 'Store not found for this order.';

type PastOrders = { count?: number; stores?: Store[] };
type PastOrder = {
  favoriteId?: string;
  orderId?: string;
  storeNumber?: string;
  occasionId?: DiningOccasion;
};

function storeOf({ storeNumber = '' }: PastOrder, stores: Store[] | undefined): Store | undefined {
  return stores?.find((store) => store.storeNumber === storeNumber);
}

/** Adds the order to the cart at hand, or to a new one at the store that it came from. */
async function reorder(
  { order, store, cartId, absence }: { order: PastOrder; store: Store; cartId?: string; absence: string },
  api: RequestApi,
  send: Send,
  add: (cartId: string) => ReturnType<typeof addFavoriteToCart>,
) {
  const current = coreState(api).order;
  let target = current.cartId;
  if (target) {
    const isSamePlace =
      order.storeNumber === current.store?.storeNumber && order.occasionId === current.cart?.occasionId;
    if (isSamePlace && cartId) target = cartId;
  } else {
    const { address1, city, postalCode, state } = store;
    const place = { address1, city, postalCode, state, occasionId: order.occasionId };
    const found = await localizeToStore(send, { ...place, geocodeValidate: true, limit: 1 });
    if (found.error) return { error: found.error };
    if (!found.data) return failure(absence);
    const created = await createCart(send, found.data, api.dispatch);
    if (created.error) return { error: created.error };
    target = created.data.cartId ?? '';
  }
  const { data, error } = await add(target);
  return error ? { error } : { data: transformBvdCartToCart(data) };
}
