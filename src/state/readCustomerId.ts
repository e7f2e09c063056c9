import { customerApiAccount, inTime } from 'client-core';
import type { AppDispatch } from './rootState';

type Reading = {
  /** Milliseconds. */
  patience?: number;
  /** Ignores the cached record, which may belong to the previous session. */
  forceRefetch?: boolean;
};

/** The customer's id, or nothing when the service doesn't answer in time. */
export const readCustomerId =
  ({ patience = 3_000, forceRefetch = false }: Reading = {}) =>
  async (dispatch: AppDispatch): Promise<string | undefined> => {
    const { customerInfo } = customerApiAccount.endpoints;
    const request = dispatch(customerInfo.initiate(undefined, { forceRefetch, subscribe: false }));
    return (await inTime(request, patience).catch(() => undefined))?.data?.customerId;
  };
