import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { cartInReply, noCartInReply, readAgainstMenu } from './cartRequest';
import { cartTurns, type CartTurns } from './cartTurns';
import { heldPromotions } from './promotionRequests';
import type { KorvuCartRecord } from '../../model/cart';
import { axiosErrorHandler } from '../../network/axiosErrorHandler';
import { FailureKind, failureKind } from '../../network/failures';
import { inTime } from '../../network/inTime';
import { coreState, type RequestApi, type RequestError } from '../../network/requestTypes';
import { axiosBaseQueryV2 } from '../../network/restBaseQueries';
import { sessionEnded } from '../../network/session';
import { OrderActions } from '../../store/orderSlice';
import { storeApiInfo } from '../storeApiInfo';

/*
 * A change to the cart whose reply is lost may have been made, or may still be made within seconds. Sent again, it could
 * count twice, so the app reads the cart to find out:
 *
 * - The cart contains the change. It counts as made, as if its reply had arrived.
 * - The cart doesn't contain it. The customer is told that it failed. If the service may still make it, it is looked for
 *   whenever the cart is received.
 * - The cart can't be read either. The customer is told that the change failed, and the cart stays in doubt: the next
 *   change or order first reads the cart, and only goes ahead if that succeeds.
 *
 * A customer who was told that a change failed may repeat it. If the cart turns out to contain the first one, the
 * repeated one isn't sent, but counts as made.
 */

/** A change that seems to have failed, although the service may have made it. */
export type LostChange = {
  /** Equal changes have equal keys. */
  key: string;
  isMade: (cart: KorvuCartRecord) => boolean;
  /** The change wasn't in the cart when it was last read, but the service may still make it. */
  mayCome?: boolean;
};

/** Milliseconds within which a repeated change counts as a retry. */
const longestRetry = 60_000;

/** Whether the cart's contents and store are unknown. */
export const isCartInDoubt = (): boolean => cartTurns().lost !== undefined;

/** Records the cart that the service returned. This settles a lost change, unless the service may still make it. */
export function receiveCart(turns: CartTurns, record: KorvuCartRecord | undefined): void {
  const { lost } = turns;
  turns.record = record;
  const isMade = lost && record && lost.isMade(record);
  if (isMade) noteFound(turns, lost);
  if (isMade || !lost?.mayCome) delete turns.lost;
}

/** Remembers a change that was made, although the customer believes that it failed. */
export function noteFound(turns: CartTurns, change: LostChange): void {
  turns.found.push({ ...change, at: Date.now() });
}

/** Whether the customer is retrying a change that was reported as failed, but was made after all. */
export function isMadeAlready(turns: CartTurns, key: string): boolean {
  const { found, record } = turns;
  const recent = found.filter(({ at }) => Date.now() - at < longestRetry);
  turns.found = recent.filter((change) => change.key !== key);
  return recent.some((change) => change.key === key && record !== undefined && change.isMade(record));
}

/** Reads the cart if the last change is in doubt. Returns an error if the next change can't go ahead. */
export async function endDoubt(turns: CartTurns, api: BaseQueryApi): Promise<RequestError | undefined> {
  if (!turns.lost) return undefined;
  const { cart, error } = await readService(turns, api);
  if (error) return error;
  const result = cart && (await readAgainstMenu(cart, api, () => heldPromotions(api)));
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
  if (result) api.dispatch(OrderActions.setCart(result.data));
  // What the customer wants from one store must not be ordered from another.
  return isMoved ? { message: 'The cart is at another store.' } : undefined;
}

/** Whether the cart is at another store than the one on the phone, because the reply to a change of store was lost. */
export function isElsewhere({ storeNumber }: KorvuCartRecord, api: Pick<RequestApi, 'getState'>): boolean {
  const { store } = coreState(api).order;
  return store !== undefined && store.storeNumber !== storeNumber;
}

/** Without either field, the service has no cart. */
type Reading = { cart?: KorvuCartRecord; error?: RequestError };

const service = axiosBaseQueryV2();

/**
 * Reads the cart without using its endpoint, so that a failure isn't reported, and giving up on a change doesn't stop
 * the reading.
 */
export async function readService({ session }: CartTurns, api: BaseQueryApi): Promise<Reading> {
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
