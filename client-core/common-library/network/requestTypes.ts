import type { BaseQueryApi, BaseQueryFn } from '@reduxjs/toolkit/query';

import type { CoreState } from '../store/coreState';

/** What an endpoint hands to its group's base query. */
export type RequestDescription = {
  /** Follows the base address; values in it are percent-encoded segments. */
  url?: string;
  method: 'get' | 'post' | 'put' | 'delete';
  data?: unknown;
  params?: Record<string, unknown>;
  /** Merged last, over the base query's own. */
  headers?: Record<string, string | undefined>;
  /** Sends the request to the commerce platform's gateway instead of the legacy service. */
  isKorvu?: boolean;
};

export type BaseQueryError = {
  /** Built from the reply's body, or the transport failure's text when there was none. */
  data: { errorCode: string; message?: string } | string;
  /** Missing when no reply arrived. */
  status?: number;
};

export type GraphQLFault = { message: string; [member: string]: unknown };

/**
 * A reply that lists errors has no status, and its `message` is "GraphQL error". A menu operation that doesn't find what
 * it was asked for fails with a plain text.
 */
export type GraphQLQueryError = BaseQueryError | { data: GraphQLFault[]; message: string } | string;

export type RestBaseQuery = BaseQueryFn<RequestDescription, unknown, BaseQueryError>;
export type GraphQLBaseQuery = BaseQueryFn<RequestDescription, unknown, GraphQLQueryError>;

export const baseHeaders = {
  'client-middleware': 'client-core',
  'content-type': 'application/json',
} as const;

/** Configuration and session of the store from which a request starts. */
export function requestState(
  api: Pick<BaseQueryApi, 'getState'>,
): Pick<CoreState, 'coreConfig' | 'customer'> {
  return api.getState() as CoreState;
}
