import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import {
  cartInReply,
  noCartInReply,
  readAgainstMenu,
  type CartResult,
  type DefinitionsFor,
} from './cartRequest';
import { inTurn, isMadeAlready, noteFound, receiveCart, type CartTurns, type LostChange } from './cartTurns';
import { heldPromotions } from './promotionRequests';
import { isSameOrder } from './sameOrder';
import type { Cart, KorvuCartRecord } from '../../model/cart';
import { axiosErrorHandler } from '../../network/axiosErrorHandler';
import {
  FailureKind,
  failureKind,
  hasServiceFailed,
  isRefusal,
  isSessionEnded,
} from '../../network/failures';
import { inTime } from '../../network/inTime';
import {
  coreState,
  type RequestApi,
  type RequestDescription,
  type RequestError,
  type Send,
} from '../../network/requestTypes';
import { axiosBaseQueryV2 } from '../../network/restBaseQueries';
import { sessionEnded } from '../../network/session';
import { OrderActions } from '../../store/orderSlice';
import { storeApiInfo } from '../storeApiInfo';

export type KeepCart = (cart: Cart, api: RequestApi) => void;

export type CartChange = {
  request: RequestDescription;
  /** Whether a cart that was read after the change contains it. */
  isMade: (cart: KorvuCartRecord, before: KorvuCartRecord | undefined) => boolean;
  definitionsFor?: DefinitionsFor;
  /** Stores the changed cart, by default in the order slice. */
  keep?: KeepCart;
  /** The change creates a new cart, so the state of the old one doesn't matter. */
  isAnew?: boolean;
};

export const keepCart: KeepCart = (cart, { dispatch }) => void dispatch(OrderActions.setCart(cart));

/**
 * Changes the cart on the commerce platform, which replies with the whole cart. If a request fails, perhaps only its
 * reply was lost, so the cart is read again before reporting the failure. Changes are never sent twice.
 */
export function changeCart(change: CartChange, api: BaseQueryApi, send: Send): Promise<CartResult> {
  const { request, isMade, definitionsFor, keep = keepCart, isAnew } = change;
  const key = JSON.stringify(request);

  return inTurn(async (turns): Promise<CartResult> => {
    const doubt = !isAnew && (await endDoubt(turns, api));
    if (doubt) return { error: doubt };
    if (api.signal.aborted) return givenUp;
    const { cart } = coreState(api).order;
    if (!isAnew && cart && isMadeAlready(turns, key)) {
      keep(cart, api);
      return { data: cart };
    }

    const before = turns.record;
    const isIn = (cart: KorvuCartRecord) => isMade(cart, before);
    const { data, error = noCartInReply } = await send({ ...request, isKorvu: true });
    const answer = cartInReply(data);
    const now: Reading = answer ? { cart: answer } : await readService(turns, api);
    const isDone = answer !== undefined || (now.cart !== undefined && isIn(now.cart));
    const result = now.cart && (await readAgainstMenu(now.cart, api, isDone ? definitionsFor : held(api)));

    turns.through += 1;
    if (turns.session.aborted) return { error: sessionEnded };
    // A customer who gave up on changing the store still sees the old one. The next change switches to the cart's
    // store.
    const isLeftBehind = api.signal.aborted && isDone && now.cart && isElsewhere(now.cart, api);
    if (now.error || isLeftBehind || (result && 'error' in result)) {
      turns.lost = { key, isMade: isIn };
      return answer && result ? result : { error };
    }
    receiveCart(turns, now.cart);
    if (before) turns.before = before;
    else delete turns.before;
    if (!result) return { error };
    if (!isDone) {
      keepCart(result.data, api);
      if (mayCome(error)) turns.lost = { key, isMade: isIn, mayCome: true };
      return { error };
    }
    keep(result.data, api);
    // The customer gave up and believes that the change failed, and may repeat it.
    if (api.signal.aborted) noteFound(turns, { key, isMade: isIn });
    return result;
  });
}

/** Whether the service may still make the change, because only the phone or a gateway stopped waiting for it. */
const mayCome = (error: RequestError) =>
  failureKind(error) === FailureKind.UNANSWERED && !hasServiceFailed(error);

const lostOrder: LostChange = { key: 'order', isMade: () => false };

type Answer<Data> = { data: Data } | { error: RequestError };

/** Orders the cart after all earlier changes have finished, if it is still the one that the customer was shown. */
export function orderCart<Order>(
  api: BaseQueryApi,
  place: (cart: Cart) => Promise<Answer<Order>>,
): Promise<Answer<Order>> {
  const shown = coreState(api).order.cart;

  return inTurn(async (turns): Promise<Answer<Order>> => {
    const doubt = await endDoubt(turns, api);
    if (doubt) return { error: doubt };
    const { cart } = coreState(api).order;
    if (!cart) return { error: { message: 'cart does not exist in redux' } };
    if (!shown || !isSameOrder(shown, cart)) return { error: { message: 'The cart has changed.' } };

    turns.isOrdering = true;
    const result = await place(cart).finally(() => delete turns.isOrdering);
    turns.through += 1;
    if ('error' in result) {
      // If the service accepted the order, it has emptied the cart.
      if (!isRefusal(result.error)) turns.lost = lostOrder;
      return { error: withDoubt(result.error) };
    }
    receiveCart(turns, undefined);
    return result;
  });
}

/** An order whose reply was lost may have reached the store, even if the session has ended since. */
function withDoubt(error: RequestError): RequestError {
  if (failureKind(error) !== FailureKind.UNANSWERED && !isSessionEnded(error)) return error;
  const record = typeof error === 'string' ? { message: error } : error;
  return { ...record, kind: FailureKind.ORDER_IN_DOUBT };
}

/** Reads the cart if the last change is in doubt. Returns an error if the next change can't go ahead. */
async function endDoubt(turns: CartTurns, api: BaseQueryApi): Promise<RequestError | undefined> {
  if (!turns.lost) return undefined;
  const { cart, error } = await readService(turns, api);
  if (error) return error;
  const result = cart && (await readAgainstMenu(cart, api, held(api)));
  if (turns.session.aborted) return sessionEnded;
  if (result && 'error' in result) return result.error;
  const isMoved = cart && isElsewhere(cart, api);
  if (isMoved) {
    const { storeInfo } = storeApiInfo.endpoints;
    const { data: store } = await api.dispatch(storeInfo.initiate(cart.storeNumber, { subscribe: false }));
    if (turns.session.aborted) return sessionEnded;
    if (!store) return { message: 'The store of the cart is unknown.' };
    api.dispatch(OrderActions.setStore(store));
  }
  receiveCart(turns, cart);
  delete turns.lost;
  if (result) keepCart(result.data, api);
  // What the customer wants from one store must not be ordered from another.
  return isMoved ? { message: 'The cart is at another store.' } : undefined;
}

/** Whether the cart is at another store than the one on the phone, because the reply to a change of store was lost. */
export function isElsewhere({ storeNumber }: KorvuCartRecord, api: Pick<RequestApi, 'getState'>): boolean {
  const { store } = coreState(api).order;
  return store !== undefined && store.storeNumber !== storeNumber;
}

const givenUp = { error: { message: 'The change was given up.' } };

const held = (api: RequestApi) => () => heldPromotions(api);

/** Without either field, the service has no cart. */
type Reading = { cart?: KorvuCartRecord; error?: RequestError };

const service = axiosBaseQueryV2();

/**
 * Reads the cart without using its endpoint, so that a failure isn't reported, and giving up on a change doesn't stop
 * the reading.
 */
async function readService({ session }: CartTurns, api: BaseQueryApi): Promise<Reading> {
  const request = { url: '/carts', method: 'get', isKorvu: true } as const;
  const reading = Promise.resolve(service(request, { ...api, signal: session }, {}));
  const answer: { data?: unknown; error?: RequestError } = await inTime(reading).catch(axiosErrorHandler);
  const { data, error } = answer;
  if (error) return hasNoCart(error) ? {} : { error };
  const cart = cartInReply(data);
  return cart ? { cart } : { error: noCartInReply };
}

/** Any other refusal, such as one from a gateway, says nothing about the cart. */
const hasNoCart = (error: RequestError): boolean =>
  failureKind(error) === FailureKind.NO_CART ||
  (typeof error === 'object' && 'status' in error && error.status === 404);
