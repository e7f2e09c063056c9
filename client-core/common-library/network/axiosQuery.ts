import axios, { isAxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { axiosErrorHandler } from './axiosErrorHandler';
import { writeDebugRecord } from './debugRecord';
import { FailureKind, isSessionEnded, isSessionRefused, withKind } from './failures';
import { renewSession } from './renewSession';
import type { RequestApi, RequestError } from './requestTypes';

type SignedRequest = AxiosRequestConfig & { headers: Record<string, string | undefined> };

type Run = {
  api: RequestApi;
  debugMode: boolean;
  /** The access token that the request was sent with, or an empty string. */
  authToken: string;
  onSuccess?: (reply: AxiosResponse<unknown>) => void;
};

type Outcome = { data: unknown } | { error: RequestError };

/** Sends a request. If the commerce platform refuses the token with a 401, refreshes it and retries once. */
export async function axiosQuery(request: SignedRequest, run: Run): Promise<Outcome> {
  try {
    return await send(request, run);
  } catch (failure) {
    const isExpired = isAxiosError(failure) && failure.response?.status === 401;
    if (!isExpired || !run.authToken) return axiosErrorHandler(failure);
    const { data: newToken, error } = await renewSession(run.api, run.authToken);
    // Only a refused refresh ends the session: the 401 makes the customer sign in again.
    if (newToken === undefined) {
      if (isSessionRefused(error)) return axiosErrorHandler(failure);
      // Whatever keeps the identity service from answering, the 401 means that the request itself had no effect.
      return { error: isSessionEnded(error) ? error : withKind(error, FailureKind.NOT_HEARD) };
    }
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
  if (isWebPage(reply.data)) throw new Error('A web page came in place of the answer.');
  onSuccess?.(reply);
  return { data: reply.data };
}

/** Before the customer signs in, a public Wi-Fi replies to every request with its own page and status 200. */
const isWebPage = (body: unknown) => typeof body === 'string' && body.trimStart().startsWith('<');

/** Puts the new token into the same header as the old one. */
function resigned(headers: SignedRequest['headers'], token: string) {
  return {
    ...headers,
    ...(headers['auth-token'] && { 'auth-token': token }),
    ...(headers.Authorization && { Authorization: `Bearer ${token}` }),
  };
}
