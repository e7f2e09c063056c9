import type { BaseQueryApi, BaseQueryFn } from '@reduxjs/toolkit/query';
import type { FailureKind } from './failures';
import type { CoreState } from '../store/coreState';

/** What an endpoint hands to its group's base query. */
export type RequestDescription = {
  /** Appended to the base address. Values in it must be percent-encoded. */
  url?: string;
  method: 'get' | 'post' | 'put' | 'delete';
  data?: unknown;
  params?: Record<string, unknown>;
  /** These override the base query's own headers. */
  headers?: Record<string, string | undefined>;
  /** Called whenever a part of the reply has arrived. */
  onDownloadProgress?: () => void;
  /** Sends the request to the commerce platform's gateway instead of the legacy service. */
  isKorvu?: boolean;
};

export type BaseQueryError = {
  /** Built from the reply's body, or the HTTP client's error message if there was none. */
  data: { errorCode: string; message?: string } | string;
  /** Missing when no reply arrived. */
  status?: number;
  /** Set if the reply can't tell the kind of failure. */
  kind?: FailureKind;
};

/** Why an operation failed: the error record of its request, or a message from the app itself. */
export type RequestError = BaseQueryError | { message: string; kind?: FailureKind } | string;

export type GraphQLFault = { message: string; [member: string]: unknown };

/** A reply that lists errors has no status, and its `message` is "GraphQL error". */
export type GraphQLQueryError = RequestError | { data: GraphQLFault[]; message: string };

export type RestBaseQuery = BaseQueryFn<RequestDescription, unknown, RequestError>;
export type GraphQLBaseQuery = BaseQueryFn<RequestDescription, unknown, GraphQLQueryError>;

/** Sends a request with its group's base query, for endpoints that need several requests. */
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
