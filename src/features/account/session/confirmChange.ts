import { currentSession, type Customer, customerApiAccount, isRefusal } from 'client-core';
import { endInTime } from '#/foundation/endInTime';
import type { AppDispatch } from '#/state/rootState';

/** Milliseconds to wait for the change, and for checking the record afterwards. */
const patience = { change: 7_000, look: 3_000 };

type Change = Promise<{ error?: unknown }> & { abort: () => void };

/**
 * Returns whether a change to the customer's account was made, or nothing if the customer has signed out. If the answer
 * was lost, or doesn't prove the change, checks the customer's record.
 */
export const confirmChange =
  (change: Change, isMade: (customer: Customer) => boolean, { isAnswerProof = true } = {}) =>
  async (dispatch: AppDispatch): Promise<boolean | undefined> => {
    const session = currentSession();
    const { error } = await endInTime(change, patience.change);
    if (session.aborted) return undefined;
    if (!error && isAnswerProof) return true;
    if (isRefusal(error)) return false;
    const { customerInfo } = customerApiAccount.endpoints;
    const look = dispatch(customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }));
    const { data: customer, isSuccess } = await endInTime(look, patience.look);
    if (session.aborted) return undefined;
    return isSuccess ? isMade(customer) : !error;
  };
