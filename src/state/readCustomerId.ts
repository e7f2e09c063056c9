import { customerApiAccount, inTime } from 'client-core';
import type { AppDispatch } from './rootState';

type Reading = {
  /** Milliseconds. */
  patience?: number;
  /** Has the service asked also where a record is at hand, which may be that of the session before. */
  forceRefetch?: boolean;
};

/** Who the customer is; nothing when that can't be told in time. */
export const readCustomerId =
  ({ patience = 3_000, forceRefetch = false }: Reading = {}) =>
  async (dispatch: AppDispatch): Promise<string | undefined> => {
    const { customerInfo } = customerApiAccount.endpoints;
    const request = dispatch(customerInfo.initiate(undefined, { forceRefetch, subscribe: false }));
    return (await inTime(request, patience).catch(() => undefined))?.data?.customerId;
  };
