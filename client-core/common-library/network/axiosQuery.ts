import axios, { isAxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { axiosErrorHandler } from './axiosErrorHandler';
import { writeDebugRecord } from './debugRecord';
import { newAuthTokenAfterTokenRefresh } from './newAuthTokenAfterTokenRefresh';
import type { BaseQueryError, RequestApi } from './requestTypes';
import type { CoreState } from '../store/coreState';

export type SignedRequest = AxiosRequestConfig & { headers: Record<string, string | undefined> };

type Run = {
  api: Pick<RequestApi, 'dispatch'>;
  debugMode: boolean;
  clientId: string;
  /** The session that signed the request. */
  session: Pick<CoreState['customer'], 'refreshToken' | 'tokenType'>;
  onSuccess?: (reply: AxiosResponse<unknown>) => void;
};

type Outcome = { data: unknown } | { error: BaseQueryError };

/** Sends a request. A 401 on the commerce platform's token is answered with one refresh and one repeat. */
export async function axiosQuery(request: SignedRequest, run: Run): Promise<Outcome> {
  try {
    return await send(request, run);
  } catch (failure) {
    const newToken = await refreshedToken(failure, run);
    if (!newToken) return axiosErrorHandler(failure);
    try {
      return await send({ ...request, headers: resigned(request.headers, newToken) }, run);
    } catch (secondFailure) {
      return axiosErrorHandler(secondFailure);
    }
  }
}

async function send(request: SignedRequest, { debugMode, onSuccess }: Run) {
  if (debugMode) writeDebugRecord(request);
  const reply = await axios.request<unknown>(request);
  onSuccess?.(reply);
  return { data: reply.data };
}

async function refreshedToken(failure: unknown, { api, clientId, session }: Run) {
  const { refreshToken, tokenType } = session;
  const isUnauthorized = isAxiosError(failure) && failure.response?.status === 401;
  if (!isUnauthorized || !refreshToken || tokenType !== 'korvu') return undefined;
  return newAuthTokenAfterTokenRefresh({ api, clientId, refreshToken });
}

/** The new token goes where the old one was, and nowhere else. */
function resigned(headers: SignedRequest['headers'], token: string) {
  return {
    ...headers,
    ...(headers['auth-token'] && { 'auth-token': token }),
    ...(headers.Authorization && { Authorization: `Bearer ${token}` }),
  };
}
