/*
 * Adds, changes, removes and prices cart lines on either of two back ends. The endpoints that
 * yield a cart read isKorvuEcomm at call time, shape the input into that back end's body, and pass
 * it to requestKorvuCart or requestBvdCart, which turns the reply into a Cart. That cart is then
 * stored in the order slice, and the 'Cart' tag makes a getCart query in use run again. Legacy
 * requests need a cart id, taken from the argument or else from the slice; commerce platform
 * requests send none in their path.
 */
import { transformCartItemInputToBvdCartItem, transformCartItemUpdateToBvdCartItem } from './bvdCartItem';
import {
  transformCartItemInputToKorvuCartLineItemInput,
  transformCartItemUpdateToKorvuCartLineItemUpdate,
} from './cartItemLine';
import { orderApiCartLifecycle } from './cartLifecycle';
import { cartPath, keepCart, localization, requestBvdCart, requestKorvuCart } from './cartRequest';
import { heldPromotions } from './promotionRequests';
import { camelToSnake } from '../menu/recordConverters';
import type { BvdBuilderLine } from '../model/bvdCart';
import type { Cart } from '../model/cart';
import type {
  CartItemInput,
  CartItemUpdate,
  KorvuBuilderProductEntry,
  KorvuBundleLineInput,
  KorvuCartLineItemUpdate,
} from '../model/cartInput';
import { coreState, type RequestApi } from '../network/requestTypes';
import { OrderActions } from '../store/orderSlice';

/** A line made by a builder: one product entry or a ready deal line, or a line of the legacy service. */
export type BuilderItem = {
  /**
   * Read on the legacy branch only.
   */
  cartId?: string;
  cartItem: { item: KorvuBuilderProductEntry | KorvuBundleLineInput | BvdBuilderLine };
  isDeal?: boolean;
};

/**
 * On the commerce platform only cartItem is sent; cartId and itemId serve to build the legacy
 * path.
 */
export type BvdBuilderUpdate = { cartId?: string; cartItem: { item: BvdBuilderLine }; itemId?: string };

/** What changes a line: a builder's line for either service, or the line's new choices. */
export type CartLineUpdate =
  BvdBuilderUpdate | KorvuCartLineItemUpdate | { cartId?: string; item: CartItemUpdate };

/**
 * The key 'items' tells the two forms apart: builder lines need only a change of key style, while
 * inputs are first transformed one by one.
 */
export type PriceRequest =
  { cartId?: string; items: BvdBuilderLine[] } | { cartId?: string; inputs: CartItemInput[] };

export const orderApiCartLines = orderApiCartLifecycle.injectEndpoints({
  endpoints: (builder) => ({
    /** For the builders only; everything else goes in with `addCartItem`. */
    addBuilderItemToCart: builder.mutation<Cart, BuilderItem>({
      queryFn: ({ cartId, cartItem, isDeal }, api, _options, send) => {
        if (coreState(api).coreConfig.isKorvuEcomm) {
          // A deal line is already a complete body, whereas a single product has to be wrapped in
          // a list. Leaving isDeal out therefore gives { products: [item] }.
          const data = isDeal ? cartItem.item : { products: [cartItem.item] };
          return requestKorvuCart({ url: '/carts/items', method: 'post', data }, api, send);
        }
        // With || an empty cartId also falls back to the stored one: cartId '' and a stored id
        // 'a/b' give /carts/a%2Fb/items.
        const url = `${cartPath(cartId || coreState(api).order.cartId)}/items`;
        return requestBvdCart({ url, method: 'post', data: camelToSnake(cartItem) }, api, send);
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),

    addCartItem: builder.mutation<Cart, { cartId?: string; item: CartItemInput }>({
      queryFn: ({ cartId, item }, api, _options, send) => {
        if (coreState(api).coreConfig.isKorvuEcomm) {
          const data = transformCartItemInputToKorvuCartLineItemInput(item);
          // requestKorvuCart adds no store token, so it is passed here; requestBvdCart sets that
          // header itself.
          const headers = localization(api);
          // Runs after the reply and the menu have arrived, so it sees the definitions held at
          // that moment. Nothing is fetched here for a new warning; getCart does that when it
          // reads the cart again.
          return requestKorvuCart({ url: '/carts/items', method: 'post', data, headers }, api, send, () =>
            heldPromotions(api),
          );
        }
        const url = `${cartPath(cartId || coreState(api).order.cartId)}/items`;
        const data = { item: transformCartItemInputToBvdCartItem(item) };
        return requestBvdCart({ url, method: 'post', data }, api, send);
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),

    /** The commerce platform finds the line's id in the body, the legacy service in the path. */
    updateCartItem: builder.mutation<Cart, CartLineUpdate>({
      queryFn: (update, api, _options, send) => {
        if (coreState(api).coreConfig.isKorvuEcomm) {
          const data = korvuUpdate(update);
          return requestKorvuCart({ url: '/carts/items', method: 'put', data }, api, send, () =>
            heldPromotions(api),
          );
        }
        const { cartId, data, itemId } = bvdUpdate(update);
        // The id is encoded so that a slash in it cannot split the path.
        const url = `${cartPath(cartId || coreState(api).order.cartId)}/items/${encodeURIComponent(itemId)}`;
        return requestBvdCart({ url, method: 'put', data }, api, send);
      },
      invalidatesTags: ['Cart'],
      onQueryStarted: keepCart,
    }),

    deleteCartItem: builder.mutation<Cart, { cartItemId: string; cartId?: string }>({
      queryFn: ({ cartId, cartItemId }, api, _options, send) => {
        const { coreConfig, order } = coreState(api);
        const params = { ids: cartItemId };
        if (coreConfig.isKorvuEcomm) {
          return requestKorvuCart({ url: '/carts/items', method: 'delete', params }, api, send, () =>
            heldPromotions(api),
          );
        }
        // Without this check cartPath would turn the missing id into an empty segment,
        // /carts//items/…, and the request would still go out. The returned error makes
        // queryFulfilled reject, so nothing below changes the slice.
        if (!cartId && !order.cartId) return { error: 'no cart ID received' };
        const url = `${cartPath(cartId || coreState(api).order.cartId)}/items/${encodeURIComponent(cartItemId)}`;
        return requestBvdCart({ url, method: 'delete', params }, api, send);
      },
      invalidatesTags: ['Cart'],
      async onQueryStarted({ cartItemId }, { dispatch, getState, queryFulfilled }) {
        // The history is searched before the reply is awaited, but the action is dispatched only
        // after success. A failed delete thus leaves the line editable in its builder.
        const forget = forgetBuilderState(cartItemId, { getState });
        try {
          const { data } = await queryFulfilled;
          dispatch(OrderActions.setCart(data));
          if (forget) dispatch(forget);
        } catch {
          // The caller gets the error; the line and its builder state stay.
        }
      },
    }),

    /** Legacy service only: for the commerce platform the builders price on the phone. */
    priceCart: builder.mutation<{ price: number }, PriceRequest>({
      // Calls send directly because the reply is a price, which the cart transforms could not
      // read. The stored cart and the 'Cart' tag stay untouched.
      queryFn: async (request, api, _options, send) => {
        const data =
          'items' in request
            ? camelToSnake(request)
            : { items: request.inputs.map(transformCartItemInputToBvdCartItem) };
        const reply = await send({
          url: `${cartPath(request.cartId || coreState(api).order.cartId)}/price`,
          method: 'post',
          data,
        });
        return reply.error ? { error: reply.error } : { data: reply.data as { price: number } };
      },
    }),
  }),
});

/**
 * The tests look for a key, not its value, so an update with raiseOnConflict set to false still
 * counts as a finished platform body and goes out unchanged. What remains after both tests carries
 * new choices in item.
 */
function korvuUpdate(update: CartLineUpdate): unknown {
  if ('cartItem' in update) return camelToSnake(update.cartItem);
  if ('raiseOnConflict' in update) return update;
  return transformCartItemUpdateToKorvuCartLineItemUpdate(update.item);
}

/**
 * Separates the path's ids from the body. An undefined cartId is passed on as it is, and the
 * caller then falls back to the stored cart.
 */
function bvdUpdate(update: CartLineUpdate): { cartId?: string; data: unknown; itemId: string } {
  if ('cartItem' in update) {
    return { cartId: update.cartId, data: camelToSnake(update.cartItem), itemId: update.itemId ?? '' };
  }
  if ('raiseOnConflict' in update) return { data: update, itemId: '' };
  const { cartId, item } = update;
  return {
    cartId,
    data: { item: transformCartItemUpdateToBvdCartItem(item) },
    itemId: item.cartItemId ?? '',
  };
}

/** A line comes from one builder at most, so one history at most gives up its state. */
function forgetBuilderState(cartItemId: string, api: Pick<RequestApi, 'getState'>) {
  // Gives back the action without dispatching it, so that the caller decides when it takes effect,
  // or undefined when no history has the id as a key.
  const { dealHistory, pizzaHistory, wingHistory } = coreState(api).order;
  if (cartItemId in pizzaHistory) return OrderActions.removePizzaFromPizzaHistory(cartItemId);
  if (cartItemId in dealHistory) return OrderActions.removeDealFromDealHistory(cartItemId);
  if (cartItemId in wingHistory) return OrderActions.removeWingFromWingHistory(cartItemId);
  return undefined;
}
