import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import {
  cartInReply,
  noCartInReply,
  readAgainstMenu,
  type CartResult,
  type DefinitionsFor,
} from './cartRequest';
import { inTurn } from './cartTurns';
import {
  endDoubt,
  isElsewhere,
  isMadeAlready,
  noteFound,
  readService,
  receiveCart,
  type LostChange,
} from './lostChanges';
import { heldPromotions } from './promotionRequests';
import type { Cart, KorvuCartRecord } from '../../model/cart';
import { FailureKind, failureKind, hasServiceFailed } from '../../network/failures';
import {
  coreState,
  type RequestApi,
  type RequestDescription,
  type RequestError,
  type Send,
} from '../../network/requestTypes';
import { sessionEnded } from '../../network/session';
import { OrderActions } from '../../store/orderSlice';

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
 * Changes the cart on the commerce platform, which replies with the whole cart. Never sends a change twice:
 * `lostChanges.ts` tells what happens if its reply is lost.
 */
export function changeCart(
  { request, isMade, definitionsFor, keep = keepCart, isAnew = false }: CartChange,
  api: BaseQueryApi,
  send: Send,
): Promise<CartResult> {
  const key = JSON.stringify(request);

  return inTurn(async (turns): Promise<CartResult> => {
    const doubt = isAnew ? undefined : await endDoubt(turns, api);
    if (doubt) return { error: doubt };
    if (api.signal.aborted) return { error: { message: 'The change was given up.' } };
    const { cart: shown } = coreState(api).order;
    if (!isAnew && shown && isMadeAlready(turns, key)) {
      keep(shown, api);
      return { data: shown };
    }

    const before = turns.record;
    const change: LostChange = { key, isMade: (cart) => isMade(cart, before) };
    const { data, error = noCartInReply } = await send({ ...request, isKorvu: true });
    const answer = cartInReply(data);
    const { cart, error: unread } = answer ? { cart: answer } : await readService(turns, api);
    const isDone = Boolean(answer || (cart && change.isMade(cart)));
    const promotions = isDone ? definitionsFor : () => heldPromotions(api);
    const result = cart && (await readAgainstMenu(cart, api, promotions));

    turns.through += 1;
    if (turns.session.aborted) return { error: sessionEnded };
    // A customer who gave up on changing the store still sees the old one. The next change switches to the cart's
    // store.
    const isLeftBehind = api.signal.aborted && isDone && cart && isElsewhere(cart, api);
    if (unread || isLeftBehind || (result && 'error' in result)) {
      turns.lost = change;
      return answer && result ? result : { error };
    }

    receiveCart(turns, cart);
    turns.before = before;
    if (!result) return { error };
    if (!isDone) {
      keepCart(result.data, api);
      if (mayCome(error)) turns.lost = { ...change, mayCome: true };
      return { error };
    }
    keep(result.data, api);
    // The customer gave up and believes that the change failed, and may repeat it.
    if (api.signal.aborted) noteFound(turns, change);
    return result;
  });
}

/** Whether the service may still make the change, because only the phone or a gateway stopped waiting for it. */
const mayCome = (error: RequestError) =>
  failureKind(error) === FailureKind.UNANSWERED && !hasServiceFailed(error);
