import type { BaseQueryFn } from '@reduxjs/toolkit/query';
import { FailureKind, sessionEndedReason } from './failures';
import type { BaseQueryError } from './requestTypes';

let running = new AbortController();

/**
 * The session that runs now. Whoever waits for something keeps the signal of the session in which the waiting began:
 * it is aborted once that session has ended or another has begun. A refresh of the tokens changes nothing.
 */
export const currentSession = (): AbortSignal => running.signal;

/** Ends the running session. What begins from now on belongs to the next one. */
export function changeSession(): void {
  const former = running;
  running = new AbortController();
  former.abort();
}

export const sessionEnded: BaseQueryError = {
  data: sessionEndedReason,
  kind: FailureKind.SESSION_ENDED,
};

/** Binds requests to the session that they begin in: its end cuts them off, and their answers no longer count. */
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
