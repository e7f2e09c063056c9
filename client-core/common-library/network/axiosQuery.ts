import axios, { isAxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { axiosErrorHandler } from './axiosErrorHandler';
import { writeDebugRecord } from './debugRecord';
import { isSessionRefused } from './failures';
import { renewSession } from './renewSession';
import type { RequestApi, RequestError } from './requestTypes';

type SignedRequest = AxiosRequestConfig & { headers: Record<string, string | undefined> };

type Run = {
  api: RequestApi;
  debugMode: boolean;
  /** The access token that signed the request; empty for none. */
  authToken: string;
  onSuccess?: (reply: AxiosResponse<unknown>) => void;
};

type Outcome = { data: unknown } | { error: RequestError };

/** Sends a request. A 401 on the commerce platform's token is answered with one refresh and one repeat. */
export async function axiosQuery(request: SignedRequest, run: Run): Promise<Outcome> {
  try {
    return await send(request, run);
  } catch (failure) {
    const isExpired = isAxiosError(failure) && failure.response?.status === 401;
    if (!isExpired || !run.authToken) return axiosErrorHandler(failure);
    const { data: newToken, error } = await renewSession(run.api, run.authToken);
    // Only a refresh that was refused ends the session: whoever gets the 401 has the customer sign in again.
    if (newToken === undefined) return isSessionRefused(error) ? axiosErrorHandler(failure) : { error };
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

/** A network that wants its users to sign in first answers every request with its own page, and status 200. */
const isWebPage = (body: unknown) => typeof body === 'string' && body.trimStart().startsWith('<');

/** The new token goes where the old one was, and nowhere else. */
function resigned(headers: SignedRequest['headers'], token: string) {
  return {
    ...headers,
    ...(headers['auth-token'] && { 'auth-token': token }),
    ...(headers.Authorization && { Authorization: `Bearer ${token}` }),
  };
}
