import { inTime, patience } from 'client-core';

/** Aborts a store request that takes too long, so that it neither delays anything nor has an effect later. */
export function endInTime<Request extends Promise<unknown> & { abort: () => void }>(
  request: Request,
  milliseconds: number = patience,
): Request {
  inTime(request, milliseconds, () => request.abort()).catch(() => undefined);
  return request;
}
