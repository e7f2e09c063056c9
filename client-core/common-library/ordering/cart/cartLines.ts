import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { changeCart, keepCart, type CartChange, type KeepCart } from './cartChange';
import { localization, type CartResult } from './cartRequest';
import { heldPromotions } from './promotionRequests';
import type { BvdBuilderLine } from '../../model/bvdCart';
import type { KorvuCartLineItem, KorvuCartRecord } from '../../model/cart';
import type {
  CartItemInput,
  CartItemUpdate,
  KorvuBuilderProductEntry,
  KorvuBundleLineInput,
  KorvuCartLineItemInput,
  KorvuCartLineItemUpdate,
} from '../../model/cartInput';
import { camelToSnake } from '../../network/keyCase';
import { coreState, type RequestApi, type Send } from '../../network/requestTypes';
import { OrderActions } from '../../store/orderSlice';
import {
  transformCartItemInputToKorvuCartLineItemInput,
  transformCartItemUpdateToKorvuCartLineItemUpdate,
} from '../lines/cartItemLine';

/* Adding, changing and removing the lines of the cart. */

/** A line made by a builder: one product entry or a ready deal line, or a line of the legacy service. */
export type BuilderItem = {
  cartId?: string;
  cartItem: { item: KorvuBuilderProductEntry | KorvuBundleLineInput | BvdBuilderLine };
  isDeal?: boolean;
};

type BvdBuilderUpdate = { cartId?: string; cartItem: { item: BvdBuilderLine }; itemId?: string };

/** An update of a line: a builder's line for either service, or the line's new choices. */
export type CartLineUpdate =
  BvdBuilderUpdate | KorvuCartLineItemUpdate | { cartId?: string; item: CartItemUpdate };

/** Only for the builders. Everything else is added with `addCartItem`. */
export function addBuilderItemToCart(
  { cartItem, isDeal }: BuilderItem,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const line = isDeal ? cartItem.item : { products: [cartItem.item] };
  return changeCart(addition(line as KorvuCartLineItemInput), api, send);
}

export function addCartItem(
  { item }: { item: CartItemInput },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { request, isMade } = addition(transformCartItemInputToKorvuCartLineItemInput(item));
  const signed = { ...request, headers: localization(api) };
  return changeCart({ request: signed, isMade, definitionsFor: () => heldPromotions(api) }, api, send);
}

export function updateCartItem(
  update: CartLineUpdate,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { data, isMade } = korvuUpdate(update);
  const request = { url: '/carts/items', method: 'put', data } as const;
  return changeCart({ request, isMade, definitionsFor: () => heldPromotions(api) }, api, send);
}

export function deleteCartItem(
  { cartItemId }: { cartItemId: string },
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  return changeCart(
    {
      request: { url: '/carts/items', method: 'delete', params: { ids: cartItemId } },
      isMade: (cart) => !lineOf(cart, cartItemId),
      definitionsFor: () => heldPromotions(api),
      keep: keepWithoutLine(cartItemId, api),
    },
    api,
    send,
  );
}

/** The service may merge the line into an equal one, so this compares how many there are. */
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

/** The service adds names and defaults to a line's choices, so this only checks that the choices have changed. */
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

/** Also forgets the builder state of a line that leaves the cart. */
export function keepWithoutLine(cartItemId: string, api: RequestApi): KeepCart {
  const forget = forgetBuilderState(cartItemId, api);
  return (cart) => {
    keepCart(cart, api);
    if (forget) api.dispatch(forget);
  };
}

/** A line comes from one builder at most, so only one history can contain it. */
function forgetBuilderState(cartItemId: string, api: Pick<RequestApi, 'getState'>) {
  const { dealHistory, pizzaHistory, wingHistory } = coreState(api).order;
  if (cartItemId in pizzaHistory) return OrderActions.removePizzaFromPizzaHistory(cartItemId);
  if (cartItemId in dealHistory) return OrderActions.removeDealFromDealHistory(cartItemId);
  if (cartItemId in wingHistory) return OrderActions.removeWingFromWingHistory(cartItemId);
  return undefined;
}
