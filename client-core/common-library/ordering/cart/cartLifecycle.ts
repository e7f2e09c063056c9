import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { changeCart, keepCart, type KeepCart } from './cartChange';
import { cartInReply, localization, noCartInReply, readAgainstMenu, type CartResult } from './cartRequest';
import { cartTurns } from './cartTurns';
import { isElsewhere, receiveCart } from './lostChanges';
import {
  cartWarnings,
  fetchPromotion,
  heldPromotions,
  holdsPromotion,
  isKnownPromotionNotApplied,
} from './promotionRequests';
import { isSameHandOver } from './sameOrder';
import type { Cart, CartCreationRequest, KorvuCartRecord } from '../../model/cart';
import { CartWarningType } from '../../model/cartEnums';
import type { CartItemInput } from '../../model/cartInput';
import type { PromotionDefinition } from '../../model/promotion';
import { snakeToCamel } from '../../network/keyCase';
import { coreState, type RequestApi, type Send } from '../../network/requestTypes';
import { sessionEnded } from '../../network/session';
import { OrderActions } from '../../store/orderSlice';

/* Creating, reading, reassigning and emptying the customer's cart. */

export type CartReassignment = { newCustomerID: string; currentCustomerID: string };

/** `input` is a record for the commerce platform, and the first lines of the cart for the legacy service. */
export function createCustomerCart(
  input: CartCreationRequest | CartItemInput[],
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const isMade = (cart: KorvuCartRecord) => !Array.isArray(input) && isAsWanted(cart, input);
  const request = { url: '/carts', method: 'post', data: input } as const;
  return changeCart({ request, isMade, keep: keepNewCart, isAnew: true }, api, send);
}

export const keepNewCart: KeepCart = (cart, api) => {
  api.dispatch(OrderActions.setCartId(cart.cartId ?? ''));
  keepCart(cart, api);
};

/** The customer's token identifies the cart. The id is only used as the cache key. */
export function getCart(_cartId: string | void, api: BaseQueryApi, _options: unknown, send: Send) {
  return newestCart(api, () => readCart(api, send));
}

type CartReading = { result: CartResult; cart?: KorvuCartRecord };

/** Reads the cart without waiting for changes. If one finishes in the meantime, the cart is read again. */
export async function newestCart(api: RequestApi, read: () => Promise<CartReading>): Promise<CartResult> {
  const turns = cartTurns();
  for (;;) {
    const { through } = turns;
    const { cart, result } = await read();
    if (turns.session.aborted) return { error: sessionEnded };
    if (through !== turns.through) continue;
    const { cart: shown } = coreState(api).order;
    if (turns.isOrdering && shown) return { data: shown };
    // After a lost change of store, the cart stays in doubt, so that the next change switches the phone to its store.
    if (cart && !(turns.lost && isElsewhere(cart, api))) receiveCart(turns, cart);
    if ('data' in result) keepCart(result.data, api);
    return result;
  }
}

/**
 * Moves a guest's cart to the customer who signs in. Don't use the result, whose warnings lack their field names, but
 * read the cart again.
 */
export async function reassignCustomerCart(
  data: CartReassignment,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
): Promise<CartResult> {
  const { cartId } = coreState(api).order;
  const result = await changeCart(
    {
      request: { url: '/carts/reassign', method: 'put', data, headers: localization(api) },
      isMade: (cart) => cart.cartId === cartId,
      keep: (cart) => void api.dispatch(OrderActions.setCartId(cart.cartId ?? '')),
    },
    api,
    send,
  );
  return 'data' in result ? { data: snakeToCamel<Cart>(result.data) } : result;
}

export function resetCustomerCart(_argument: void, api: BaseQueryApi, _options: unknown, send: Send) {
  const isMade = ({ lineItems = [] }: KorvuCartRecord) => lineItems.length === 0;
  return changeCart({ request: { url: '/carts/clear', method: 'post' }, isMade }, api, send);
}

function isAsWanted(cart: KorvuCartRecord, wanted: CartCreationRequest): boolean {
  const address = cart.recipient?.cartDeliveryAddress ?? {};
  const { deliveryAddress } = wanted;
  return (
    isSameHandOver(
      { ...cart, deliveryAddress: address, occasionId: cart.occasion },
      { ...wanted, occasionId: wanted.occasion },
    ) &&
    (!deliveryAddress ||
      (address.deliveryInstructions ?? '') === (deliveryAddress.deliveryInstructions ?? ''))
  );
}

async function readCart(api: RequestApi, send: Send): Promise<CartReading> {
  const { data, error = noCartInReply } = await send({ url: '/carts', method: 'get', isKorvu: true });
  const cart = cartInReply(data);
  if (!cart) return { result: { error } };
  const result = await readAgainstMenu(cart, api, (record) => promotionsOf(record, api));
  return 'data' in result ? { cart, result } : { result };
}

async function promotionsOf(cart: KorvuCartRecord, api: RequestApi): Promise<PromotionDefinition[]> {
  const promotionIds = cartWarnings(cart)
    .filter(
      (warning) =>
        warning.__typename === CartWarningType.LoyaltyOfferNotApplied || isKnownPromotionNotApplied(warning),
    )
    .flatMap((warning) => warning.promotionId ?? []);
  for (const promotionId of new Set(promotionIds)) {
    if (!holdsPromotion(api, promotionId)) await fetchPromotion(promotionId, api);
  }
  return heldPromotions(api);
}
