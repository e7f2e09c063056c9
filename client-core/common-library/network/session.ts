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
