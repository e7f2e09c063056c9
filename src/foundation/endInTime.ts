import { inTime } from 'client-core';

/** Cuts off a request of the store that takes too long, so that it neither holds anything up nor acts later. */
export function endInTime<Request extends Promise<unknown> & { abort: () => void }>(
  request: Request,
  milliseconds = 10_000,
): Request {
  inTime(request, milliseconds, () => request.abort()).catch(() => undefined);
  return request;
}
