import type { BaseQueryApi, BaseQueryFn } from '@reduxjs/toolkit/query';
import type { FailureKind } from './failures';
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
  /** Told by the phone, where no reply could tell it. */
  kind?: FailureKind;
};

/** What an operation fails with: the error record of its request, or in plain words what the phone found amiss. */
export type RequestError = BaseQueryError | { message: string; kind?: FailureKind } | string;

export type GraphQLFault = { message: string; [member: string]: unknown };

/** A reply that lists errors has no status, and its `message` is "GraphQL error". */
export type GraphQLQueryError = RequestError | { data: GraphQLFault[]; message: string };

export type RestBaseQuery = BaseQueryFn<RequestDescription, unknown, RequestError>;
export type GraphQLBaseQuery = BaseQueryFn<RequestDescription, unknown, GraphQLQueryError>;

/** How an endpoint of several requests sends each of them: by its group's base query. */
export type Send = (request: RequestDescription) => ReturnType<RestBaseQuery>;
export type GraphQLSend = (request: RequestDescription) => ReturnType<GraphQLBaseQuery>;

export const baseHeaders = {
  'client-middleware': 'client-core',
  'content-type': 'application/json',
} as const;

/** The store to which a request was dispatched. */
export type RequestApi = Pick<BaseQueryApi, 'dispatch' | 'getState'>;

export function coreState({ getState }: Pick<RequestApi, 'getState'>): CoreState {
  return getState() as CoreState;
}
