import { type Customer, customerApiAccount, isRefusal, isSessionEnded } from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import type { AppDispatch } from '#/state/rootState';

/** Milliseconds for the change, and for the look at the record after it. */
const patience = { change: 7_000, look: 3_000 };

type Change = Promise<{ error?: unknown }> & { abort: () => void };

/**
 * Tells whether a change to the customer's account was made, and nothing once the customer has gone. Where only the
 * answer was lost, the record knows.
 */
export const confirmChange =
  (change: Change, isMade: (customer: Customer) => boolean) =>
  async (dispatch: AppDispatch): Promise<boolean | undefined> => {
    const { error } = await endInTime(change, patience.change);
    if (!error) return true;
    if (isSessionEnded(error)) return undefined;
    if (isRefusal(error)) return false;
    const { customerInfo } = customerApiAccount.endpoints;
    const look = dispatch(customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }));
    const { data: customer } = await endInTime(look, patience.look);
    return customer !== undefined && isMade(customer);
  };
