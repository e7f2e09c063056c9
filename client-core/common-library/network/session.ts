import type { BaseQueryFn } from '@reduxjs/toolkit/query';
import { FailureKind, sessionEndedReason } from './failures';
import type { BaseQueryError } from './requestTypes';

let running = new AbortController();

/**
 * The current session, as a signal that is aborted when the session ends or another one begins. Code that waits for
 * something keeps it, to notice such a change. Refreshing the tokens doesn't end a session.
 */
export const currentSession = (): AbortSignal => running.signal;

/** Ends the current session and begins the next one. */
export function changeSession(): void {
  const former = running;
  running = new AbortController();
  former.abort();
}

export const sessionEnded: BaseQueryError = {
  data: sessionEndedReason,
  kind: FailureKind.SESSION_ENDED,
};

/** Binds requests to the session in which they start. When it ends, they are aborted and their replies are ignored. */
export function inSession<Request, Result, Failure>(
  baseQuery: BaseQueryFn<Request, Result, Failure>,
): BaseQueryFn<Request, Result, Failure | BaseQueryError> {
  return async (request, api, options) => {
    const session = currentSession();
    const either = new AbortController();
    const cutOff = () => either.abort();
    if (api.signal.aborted) cutOff();
    const signals = [session, api.signal];
    for (const signal of signals) signal.addEventListener('abort', cutOff);
    try {
      const result = await baseQuery(request, { ...api, signal: either.signal }, options);
      return session.aborted ? { error: sessionEnded } : result;
    } catch (failure) {
      if (session.aborted) return { error: sessionEnded };
      throw failure;
    } finally {
      for (const signal of signals) signal.removeEventListener('abort', cutOff);
    }
  };
}
