/*
 * Sends the cart requests and turns the replies into the app's Cart. Changes on the server run
 * through changeCart, which takes a turn, sends the request through requestCart and hands a
 * successful cart to a keep function. Reading goes through newestCart, and pricing calls send
 * directly because its reply is a price and not a cart. Tip and recipient changes send nothing;
 * they are merged into the cart in the order state.
 */
import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { transformBvdCartToCart } from './bvdCart';
import { transformCartItemInputToBvdCartItem, transformCartItemUpdateToBvdCartItem } from './bvdCartItem';
import type { BvdBuilderLine } from '../../model/bvdCart';
import type { Cart, CartCreationRequest, CartRecipient } from '../../model/cart';
import type { CartItemInput } from '../../model/cartInput';
import { camelToSnake } from '../../network/keyCase';
import {
  coreState,
  type RequestApi,
  type RequestDescription,
  type RequestError,
  type Send,
} from '../../network/requestTypes';
import { sessionEnded } from '../../network/session';
import { OrderActions } from '../../store/orderSlice';
import { keepCart } from '../cart/cartChange';
import { keepNewCart, newestCart } from '../cart/cartLifecycle';
import { keepWithoutLine, type BuilderItem, type CartLineUpdate } from '../cart/cartLines';
import { localization, type CartResult } from '../cart/cartRequest';
import { inTurn } from '../cart/cartTurns';

/* Requests for the cart of the legacy ordering service, which expects the cart's id in the path. */

export function createCustomerCart(
  input: CartCreationRequest | CartItemInput[],
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
) {
  // A creation request that is not a list contributes no lines, so the cart starts empty.
  const lines = Array.isArray(input) ? input : [];
  const items = lines.map(transformCartItemInputToBvdCartItem);
  return changeCart({ url: '/carts', method: 'post', data: { items } }, api, send, keepNewCart);
}

export function getCart(cartId: string | void, api: BaseQueryApi, _options: unknown, send: Send) {
  return newestCart(api, async () => ({
    result: await requestCart({ url: pathOf(api, cartId), method: 'get' }, api, send),
  }));
}

/**
 * Empties the cart but keeps its id in use, since the lines are replaced by an empty list and the
 * cart itself is not deleted.
 */
export function resetCustomerCart(_argument: void, api: BaseQueryApi, _options: unknown, send: Send) {
  return changeCart({ url: pathOf(api), method: 'put', data: { items: [] } }, api, send);
}

/** Replaces all lines. */
export function updateCart(
  { cartId, inputs }: { cartId?: string; inputs: CartItemInput[] },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
) {
  const items = inputs.map(transformCartItemInputToBvdCartItem);
  return changeCart({ url: pathOf(api, cartId), method: 'put', data: { items } }, api, send);
}

export function addBuilderItemToCart(
  { cartId, cartItem }: BuilderItem,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
) {
  // The builder's line already has the service's structure, so only its keys change here, unlike
  // the input in addCartItem, which is mapped.
  const url = `${pathOf(api, cartId)}/items`;
  return changeCart({ url, method: 'post', data: camelToSnake(cartItem) }, api, send);
}

export function addCartItem(
  { cartId, item }: { cartId?: string; item: CartItemInput },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
) {
  const data = { item: transformCartItemInputToBvdCartItem(item) };
  return changeCart({ url: `${pathOf(api, cartId)}/items`, method: 'post', data }, api, send);
}

export function updateCartItem(update: CartLineUpdate, api: BaseQueryApi, _options: unknown, send: Send) {
  const { cartId, data, itemId } = lineUpdate(update);
  return changeCart({ url: linePath(api, cartId, itemId), method: 'put', data }, api, send);
}

/**
 * The update's shape decides. A builder line comes as cartItem with the item's id beside it,
 * whereas plain input carries the id within the item as cartItemId.
 */
function lineUpdate(update: CartLineUpdate): { cartId?: string; data: unknown; itemId: string } {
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

export function deleteCartItem(
  { cartId, cartItemId }: { cartItemId: string; cartId?: string },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> | { error: RequestError } {
  // Answers at once, before a turn is taken, because the path needs a cart id from the argument or
  // the order state.
  if (!cartId && !coreState(api).order.cartId) return { error: 'no cart ID received' };
  const request = {
    url: linePath(api, cartId, cartItemId),
    method: 'delete',
    params: { ids: cartItemId },
  } as const;
  return changeCart(request, api, send, keepWithoutLine(cartItemId, api));
}

export type PriceRequest =
  { cartId?: string; items: BvdBuilderLine[] } | { cartId?: string; inputs: CartItemInput[] };

/** Only for the legacy service. For the commerce platform, the builders compute the price on the phone. */
export async function priceCart(
  request: PriceRequest,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<{ data: { price: number } } | { error: RequestError }> {
  // Builder lines go out with the whole request, so a given cart id is also part of the body.
  // Inputs are mapped and sent as items alone.
  const data =
    'items' in request
      ? camelToSnake(request)
      : { items: request.inputs.map(transformCartItemInputToBvdCartItem) };
  const reply = await send({ url: `${pathOf(api, request.cartId)}/price`, method: 'post', data });
  return reply.error ? { error: reply.error } : { data: reply.data as { price: number } };
}

/* Promo codes, rewards, tip and recipient stay on the phone. */

export const storedCart = (_offer: unknown, api: RequestApi) => changeStoredCart(api);

export const updateTip = (tip: number, api: RequestApi) => changeStoredCart(api, { tip });

export const updateCartRecipient = (recipient: CartRecipient, api: RequestApi) =>
  changeStoredCart(api, { recipient }, 'No cart found.');

/**
 * Fails with the given text when there is no cart. The merge is shallow: a new recipient replaces
 * the old one as a whole, and without changes the same contents are stored and returned.
 */
function changeStoredCart(
  api: RequestApi,
  changes: Partial<Cart> = {},
  absence = 'No cart found',
): { data: Cart } | { error: RequestError } {
  const { cart } = coreState(api).order;
  if (!cart) return { error: absence };
  const data = { ...cart, ...changes };
  api.dispatch(OrderActions.setCart(data));
  return { data };
}

function changeCart(request: RequestDescription, api: BaseQueryApi, send: Send, keep = keepCart) {
  return inTurn(async (turns): Promise<CartResult> => {
    const result = await requestCart(request, api, send);
    // Counts the request whether it succeeded or was answered with an error, and before the early
    // return for an ended session.
    turns.through += 1;
    // The session can end while the request is under way. The reply is then dropped, so a cart
    // from the old session does not reach the store.
    if (turns.session.aborted) return { error: sessionEnded };
    if ('data' in result) keep(result.data, api);
    return result;
  });
}

/** Names the localized store that the cart belongs to. */
async function requestCart(request: RequestDescription, api: RequestApi, send: Send): Promise<CartResult> {
  // The request is spread first, so the localization headers replace headers given in it.
  const { data, error } = await send({ ...request, headers: localization(api) });
  return error ? { error } : { data: transformBvdCartToCart(data) };
}

/** Without an id, uses the order's cart. */
const pathOf = (api: RequestApi, cartId?: string | void) => cartPath(cartId || coreState(api).order.cartId);

/**
 * Encoding keeps a line's id within one path segment: a/b becomes a%2Fb.
 */
const linePath = (api: RequestApi, cartId: string | undefined, lineId: string) =>
  `${pathOf(api, cartId)}/items/${encodeURIComponent(lineId)}`;

/**
 * Expects an id that is already resolved; the fallback to the order's cart happens in pathOf.
 */
export function cartPath(cartId = ''): string {
  return `/carts/${encodeURIComponent(cartId)}`;
}
