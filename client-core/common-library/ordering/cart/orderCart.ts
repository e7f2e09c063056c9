import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { inTurn } from './cartTurns';
import { endDoubt, receiveCart, type LostChange } from './lostChanges';
import { isSameOrder } from './sameOrder';
import type { Cart } from '../../model/cart';
import { FailureKind, failureKind, isSessionEnded, withKind } from '../../network/failures';
import { coreState, type RequestError } from '../../network/requestTypes';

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
      if (!mayBePlaced(result.error)) return result;
      // The service may have emptied the cart.
      turns.lost = lostOrder;
      return { error: withKind(result.error, FailureKind.ORDER_IN_DOUBT) };
    }
    receiveCart(turns, undefined);
    return result;
  });
}

/** Puts the cart in doubt. Whether the order itself was placed, only the customer's order history can show. */
const lostOrder: LostChange = { key: 'order', isMade: () => false };

/** An order whose reply was lost may have reached the store, even if the session has ended since. */
const mayBePlaced = (error: RequestError): boolean =>
  failureKind(error) === FailureKind.UNANSWERED || isSessionEnded(error);
