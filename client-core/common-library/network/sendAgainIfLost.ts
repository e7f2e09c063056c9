import { FailureKind, failureKind } from './failures';
import { inTime } from './inTime';
import type { RequestDescription, Send } from './requestTypes';

/** Milliseconds after which a request has probably been lost with its connection. */
const longestWait = 5000;

/**
 * Sends a request once more if it isn't answered soon, or the connection breaks. The first answer counts, and a failure
 * only if both fail.
 */
export async function sendAgainIfLost(
  request: RequestDescription,
  send: Send,
): Promise<Awaited<ReturnType<Send>>> {
  const first = Promise.resolve(send(request));
  const soon = await inTime(first, longestWait).catch(() => undefined);
  if (soon && !(soon.error && failureKind(soon.error) === FailureKind.UNANSWERED)) return soon;
  const replies = [first, send(request)];
  const earlier = await Promise.race(replies);
  return earlier.error ? ((await Promise.all(replies)).find(({ error }) => !error) ?? earlier) : earlier;
}
