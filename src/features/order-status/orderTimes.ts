import { DateTime } from 'luxon';

/** `estimatedTime` is in seconds since 1970, `orderTime` is ISO 8601 text. */
type Estimate = { estimatedTime?: number; orderTime?: string };

const clock = 'h:mm a';

/** When an order will be ready. Without an estimate from the store, assumes 45 minutes after it was placed. */
const readyAt = ({ estimatedTime, orderTime = '' }: Estimate) =>
  estimatedTime
    ? DateTime.fromSeconds(estimatedTime)
    : DateTime.fromISO(orderTime).plus({ minutes: 45 }).toLocal();

const written = (time: DateTime, format: string) =>
  time.isValid ? time.setLocale('en-US').toFormat(format) : '';

export const readyAtTime = (estimate: Estimate): string => written(readyAt(estimate), clock);

/** The ten minutes in which a delivery is expected: "4:15 PM-4:25 PM". */
export function readyAtTimeWindow(estimatedTime: number | undefined, orderTime?: string): string {
  const start = readyAt({ estimatedTime, orderTime });
  const times = [start, start.plus({ minutes: 10 })].map((time) => written(time, clock));
  return times.filter(Boolean).join('-');
}

/** The time of a scheduled order: the store's estimate, or else the promised time. */
export function scheduledTime(estimatedTime: number | undefined, promisedTime = ''): string {
  const time = estimatedTime ? DateTime.fromSeconds(estimatedTime) : DateTime.fromISO(promisedTime);
  return written(time.toLocal(), `ccc, LLL d, ${clock}`);
}

/** An order that is promised at least 30 minutes ahead counts as scheduled. */
export const isScheduledAhead = (promisedTime?: string): boolean => minutesUntil(promisedTime) >= 30;

/**
 * Whether to stop showing an order because its promised time is long past, whatever its status. The phone's clock may
 * be hours off, so it is corrected with the service's time in the status. Without a status, the order is kept for half
 * a day longer.
 */
export function isLongPast(promisedTime?: string, status?: { queryTime?: string }, cameAt = 0): boolean {
  const fast = status ? (cameAt - Date.parse(status.queryTime ?? '')) / 60_000 || 0 : 12 * 60;
  return minutesUntil(promisedTime) + fast <= -70;
}

/** NaN for a missing time, which is neither ahead nor past. */
const minutesUntil = (time = '') => DateTime.fromISO(time).diffNow('minutes').minutes;
