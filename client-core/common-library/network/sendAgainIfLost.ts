import { FailureKind, failureKind } from './failures';
import { inTime } from './inTime';
import type { RequestDescription, Send } from './requestTypes';

/** Milliseconds after which a request has probably been lost with its connection, if no part of an answer arrives. */
const longestWait = 5000;

/**
 * Sends a request once more if it isn't answered soon, or the connection breaks. The first answer counts, and a failure
 * only if both fail.
 */
export async function sendAgainIfLost(
  request: RequestDescription,
  send: Send,
): Promise<Awaited<ReturnType<Send>>> {
  let parts = 0;
  const countPart = () => {
    parts += 1;
  };
  const first = Promise.resolve(send({ ...request, onDownloadProgress: countPart }));
  let soon: Awaited<typeof first> | undefined;
  let before: number;
  // While an answer arrives on a slow line, a second one would hold it up.
  do {
    before = parts;
    soon = await inTime(first, longestWait).catch(() => undefined);
  } while (!soon && parts > before);
  if (soon && !(soon.error && failureKind(soon.error) === FailureKind.UNANSWERED)) return soon;
  const replies = [first, send(request)];
  const earlier = await Promise.race(replies);
  return earlier.error ? ((await Promise.all(replies)).find(({ error }) => !error) ?? earlier) : earlier;
}
