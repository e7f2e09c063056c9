import { inTime, patience } from './inTime';
import { korvuApiRefresh } from './korvuApiRefresh';
import { coreState, type BaseQueryError, type RequestApi, type RequestError } from './requestTypes';
import { sessionEnded } from './session';

/** Milliseconds to wait for a refresh. One that takes longer still renews the session. */
export const renewalWait = { longest: patience };

export type Renewal = { data: string; error?: undefined } | { data?: undefined; error: RequestError };

/** The running refresh, and the access token that it replaces. */
let running: { token: string; renewal: Promise<Renewal> } | undefined;

/**
 * Returns the access token that replaces `refusedToken`. All requests that sent the refused token share one refresh,
 * and late ones get its result, because a refresh token works only once.
 */
export async function renewSession(api: RequestApi, refusedToken: string): Promise<Renewal> {
  const { authToken, refreshToken, tokenType } = coreState(api).customer;
  if (!authToken) return { error: sessionEnded };
  if (authToken !== refusedToken) return { data: authToken };
  if (!refreshToken || tokenType !== 'korvu') return { error: noRefreshToken };
  if (running?.token !== refusedToken) {
    const started = { token: refusedToken, renewal: refresh(api, refreshToken) };
    running = started;
    void started.renewal.then(() => {
      if (running === started) running = undefined;
    });
  }
  return inTime(running.renewal, renewalWait.longest).catch(() => ({ error: noAnswer }));
}

const noRefreshToken: BaseQueryError = { data: 'There is no refresh token.', status: 401 };
const noAnswer: BaseQueryError = { data: 'The identity service takes too long.' };

async function refresh(api: RequestApi, refreshToken: string): Promise<Renewal> {
  const { clientId } = coreState(api).coreConfig;
  const { korvuRefreshToken } = korvuApiRefresh.endpoints;
  const grant = api.dispatch(korvuRefreshToken.initiate({ clientId, refreshToken }, { track: false }));
  const { data, error } = await grant;
  return data ? { data: data.accessToken } : { error: error as RequestError };
}
