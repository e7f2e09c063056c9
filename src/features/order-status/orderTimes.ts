import { DateTime } from 'luxon';

/** Seconds since 1970, ISO 8601 text, or nothing known. */
type Estimate = { estimatedTime?: number; orderTime?: string };

const clock = 'h:mm a';

/** When an order is ready; three quarters of an hour after it was placed while the store hasn't said. */
const readyAt = ({ estimatedTime, orderTime = '' }: Estimate) =>
  estimatedTime
    ? DateTime.fromSeconds(estimatedTime)
    : DateTime.fromISO(orderTime).plus({ minutes: 45 }).toLocal();

const written = (time: DateTime, format: string) =>
  time.isValid ? time.setLocale('en-US').toFormat(format) : '';

export const readyAtTime = (estimate: Estimate): string => written(readyAt(estimate), clock);

/** The ten minutes in which a delivery comes: "4:15 PM-4:25 PM". */
export function readyAtTimeWindow(estimatedTime: number | undefined, orderTime?: string): string {
  const start = readyAt({ estimatedTime, orderTime });
  const times = [start, start.plus({ minutes: 10 })].map((time) => written(time, clock));
  return times.filter(Boolean).join('-');
}

/** Of an order for another day or hour; the promised time counts while the store has estimated none. */
export function scheduledTime(estimatedTime: number | undefined, promisedTime = ''): string {
  const time = estimatedTime ? DateTime.fromSeconds(estimatedTime) : DateTime.fromISO(promisedTime);
  return written(time.toLocal(), `ccc, LLL d, ${clock}`);
}

/** An order promised this far ahead was scheduled. */
export const isScheduledAhead = (promisedTime?: string): boolean => minutesUntil(promisedTime) >= 30;

/**
 * Long after its promised time an order is no longer followed, whatever its status says. The phone's clock may be hours
 * fast, so the service's counts, as it was when the status came; without a status the order is kept for half a day more.
 */
export function isLongPast(promisedTime?: string, status?: { queryTime?: string }, cameAt = 0): boolean {
  const fast = status ? (cameAt - Date.parse(status.queryTime ?? '')) / 60_000 || 0 : 12 * 60;
  return minutesUntil(promisedTime) + fast <= -70;
}

/** No number for a missing time, which is neither ahead nor past. */
const minutesUntil = (time = '') => DateTime.fromISO(time).diffNow('minutes').minutes;
