import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { changeBvdCart, changeCart, keepCart, type CartChange } from './cartChange';
import { cartPath, localization, type CartResult } from './cartRequest';
import { heldPromotions } from './promotionRequests';
import { camelToSnake } from '../../menu/recordConverters';
import type { BvdBuilderLine } from '../../model/bvdCart';
import type { Cart, KorvuCartLineItem, KorvuCartRecord } from '../../model/cart';
import type {
  CartItemInput,
  CartItemUpdate,
  KorvuBuilderProductEntry,
  KorvuBundleLineInput,
  KorvuCartLineItemInput,
  KorvuCartLineItemUpdate,
} from '../../model/cartInput';
import { coreState, type RequestApi, type RequestError, type Send } from '../../network/requestTypes';
import { OrderActions } from '../../store/orderSlice';
import {
  transformCartItemInputToBvdCartItem,
  transformCartItemUpdateToBvdCartItem,
} from '../legacy/bvdCartItem';
import {
  transformCartItemInputToKorvuCartLineItemInput,
  transformCartItemUpdateToKorvuCartLineItemUpdate,
} from '../lines/cartItemLine';

/* Adding, changing, removing and pricing the lines of the cart. */

/** A line made by a builder: one product entry or a ready deal line, or a line of the legacy service. */
export type BuilderItem = {
  cartId?: string;
  cartItem: { item: KorvuBuilderProductEntry | KorvuBundleLineInput | BvdBuilderLine };
  isDeal?: boolean;
};

export type BvdBuilderUpdate = { cartId?: string; cartItem: { item: BvdBuilderLine }; itemId?: string };

/** What changes a line: a builder's line for either service, or the line's new choices. */
export type CartLineUpdate =
  BvdBuilderUpdate | KorvuCartLineItemUpdate | { cartId?: string; item: CartItemUpdate };

export type PriceRequest =
  { cartId?: string; items: BvdBuilderLine[] } | { cartId?: string; inputs: CartItemInput[] };

/** For the builders only; everything else goes in with `addCartItem`. */
export function addBuilderItemToCart(
  { cartId, cartItem, isDeal }: BuilderItem,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { coreConfig, order } = coreState(api);
  if (!coreConfig.isKorvuEcomm) {
    const url = `${cartPath(cartId || order.cartId)}/items`;
    return changeBvdCart({ url, method: 'post', data: camelToSnake(cartItem) }, api, send);
  }
  const line = isDeal ? cartItem.item : { products: [cartItem.item] };
  return changeCart(addition(line as KorvuCartLineItemInput), api, send);
}

export function addCartItem(
  { cartId, item }: { cartId?: string; item: CartItemInput },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { coreConfig, order } = coreState(api);
  if (!coreConfig.isKorvuEcomm) {
    const url = `${cartPath(cartId || order.cartId)}/items`;
    const data = { item: transformCartItemInputToBvdCartItem(item) };
    return changeBvdCart({ url, method: 'post', data }, api, send);
  }
  const { request, isMade } = addition(transformCartItemInputToKorvuCartLineItemInput(item));
  const signed = { ...request, headers: localization(api) };
  return changeCart({ request: signed, isMade, definitionsFor: () => heldPromotions(api) }, api, send);
}

/** The commerce platform finds the line's id in the body, the legacy service in the path. */
export function updateCartItem(
  update: CartLineUpdate,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { coreConfig, order } = coreState(api);
  if (!coreConfig.isKorvuEcomm) {
    const { cartId, data, itemId } = bvdUpdate(update);
    const url = `${cartPath(cartId || order.cartId)}/items/${encodeURIComponent(itemId)}`;
    return changeBvdCart({ url, method: 'put', data }, api, send);
  }
  const { data, isMade } = korvuUpdate(update);
  const request = { url: '/carts/items', method: 'put', data } as const;
  return changeCart({ request, isMade, definitionsFor: () => heldPromotions(api) }, api, send);
}

export function deleteCartItem(
  { cartId, cartItemId }: { cartItemId: string; cartId?: string },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> | { error: RequestError } {
  const { coreConfig, order } = coreState(api);
  const params = { ids: cartItemId };
  const forget = forgetBuilderState(cartItemId, api);
  const keep = (cart: Cart) => {
    keepCart(cart, api);
    if (forget) api.dispatch(forget);
  };
  if (!coreConfig.isKorvuEcomm) {
    if (!cartId && !order.cartId) return { error: 'no cart ID received' };
    const url = `${cartPath(cartId || order.cartId)}/items/${encodeURIComponent(cartItemId)}`;
    return changeBvdCart({ url, method: 'delete', params }, api, send, keep);
  }
  return changeCart(
    {
      request: { url: '/carts/items', method: 'delete', params },
      isMade: (cart) => !lineOf(cart, cartItemId),
      definitionsFor: () => heldPromotions(api),
      keep,
    },
    api,
    send,
  );
}

/** Legacy service only: for the commerce platform the builders price on the phone. */
export async function priceCart(
  request: PriceRequest,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<{ data: { price: number } } | { error: RequestError }> {
  const url = `${cartPath(request.cartId || coreState(api).order.cartId)}/price`;
  const data =
    'items' in request
      ? camelToSnake(request)
      : { items: request.inputs.map(transformCartItemInputToBvdCartItem) };
  const reply = await send({ url, method: 'post', data });
  return reply.error ? { error: reply.error } : { data: reply.data as { price: number } };
}

/** The service may put a line that equals another into it, so what counts is how many there are. */
function addition(line: KorvuCartLineItemInput): CartChange {
  const { code, quantity } = ordered(line);
  return {
    request: { url: '/carts/items', method: 'post', data: line },
    isMade: (cart, before) => count(cart, code) - count(before, code) >= quantity,
  };
}

function ordered(line: KorvuCartLineItemInput) {
  if ('bundles' in line) {
    const [{ configuredBundle, quantity }] = line.bundles;
    return { code: configuredBundle.bundleCode, quantity };
  }
  const [{ configuredProduct, quantity }] = line.products;
  return { code: configuredProduct.variantCode, quantity };
}

function count(cart: KorvuCartRecord | undefined, code: string): number {
  return (cart?.lineItems ?? [])
    .filter((line) => (line.configuredBundle?.bundleCode ?? line.configuredProduct?.variantCode) === code)
    .reduce((sum, { quantity }) => sum + quantity, 0);
}

const lineOf = (cart: KorvuCartRecord | undefined, id: string) =>
  cart?.lineItems?.find(({ lineItemId }) => lineItemId === id);

/** The service adds names and defaults to a line's choices: it is enough that these are others than before. */
function isUpdated(
  update: KorvuCartLineItemUpdate,
  cart: KorvuCartRecord,
  before: KorvuCartRecord | undefined,
): boolean {
  const [{ lineItemId, quantity }] = 'bundles' in update ? update.bundles : update.products;
  const line = lineOf(cart, lineItemId);
  return line?.quantity === quantity && describe(line) !== describe(lineOf(before, lineItemId));
}

const describe = (line?: KorvuCartLineItem) =>
  JSON.stringify([
    line?.quantity,
    line?.specialInstructions,
    line?.configuredProduct,
    line?.configuredBundle,
  ]);

function korvuUpdate(update: CartLineUpdate): { data: unknown; isMade: CartChange['isMade'] } {
  if ('cartItem' in update) return { data: camelToSnake(update.cartItem), isMade: () => false };
  const data =
    'raiseOnConflict' in update ? update : transformCartItemUpdateToKorvuCartLineItemUpdate(update.item);
  return { data, isMade: (cart, before) => isUpdated(data, cart, before) };
}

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
  const { dealHistory, pizzaHistory, wingHistory } = coreState(api).order;
  if (cartItemId in pizzaHistory) return OrderActions.removePizzaFromPizzaHistory(cartItemId);
  if (cartItemId in dealHistory) return OrderActions.removeDealFromDealHistory(cartItemId);
  if (cartItemId in wingHistory) return OrderActions.removeWingFromWingHistory(cartItemId);
  return undefined;
}
