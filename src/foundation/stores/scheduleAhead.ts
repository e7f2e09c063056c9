import { DiningOccasion, type Store } from 'client-core';
import { DateTime } from 'luxon';
import { currentHours, isStoreOpen, isStoreOpenOnDate, storeNow } from './storeHours';

const TIME_STEP_MINUTES = 15;
export const DAYS_AHEAD = 7;

/** How long before the requested time an order must be placed. */
function leadTime(occasion: string) {
  return occasion === DiningOccasion.CARRYOUT ? { hours: 0, minutes: 30 } : { hours: 1, minutes: 0 };
}

/** The days for which an order can be scheduled. Empty when the store has no hours for the occasion. */
export function getMaximumAndMinimumDate(
  store: Store,
  occasion: string,
): { minimumDate?: Date; maximumDate?: Date } {
  const { openingTime, closingTime } = currentHours(store, occasion);
  if (!openingTime || !closingTime) return {};
  const now = storeNow(store);
  // Hours that started yesterday and end tonight don't count: today's are still to come.
  const isTooLateToday = openingTime.hasSame(now, 'day') && now > closingTime.minus(leadTime(occasion));
  return {
    minimumDate: (isTooLateToday ? now.plus({ days: 1 }) : now).toJSDate(),
    maximumDate: now.plus({ days: DAYS_AHEAD }).toJSDate(),
  };
}

/** The times for which an order can be scheduled on a day. The earliest is suggested. */
export function getMaximumAndMinimumTimeForDate(
  selectedDate: Date,
  store: Store,
  occasion: string,
): { minimumTime?: Date; maximumTime?: Date } {
  const { openingTime, closingTime, isOpeningSoon } = isStoreOpenOnDate(store, occasion, selectedDate);
  if (!openingTime || !closingTime) return {};

  const lead = leadTime(occasion);
  const now = storeNow(store);
  const selected = DateTime.fromJSDate(selectedDate);
  let minimumTime = isOpeningSoon ? openingTime.plus(lead) : openingTime;
  if (selected.day === now.day && now > openingTime) {
    const minute = Math.ceil(now.minute / TIME_STEP_MINUTES) * TIME_STEP_MINUTES;
    // Minutes past 59 carry into the hour, and hours past 23 into the next day.
    minimumTime = now.startOf('hour').plus({ hours: lead.hours, minutes: minute + lead.minutes });
  }
  return { minimumTime: minimumTime.toJSDate(), maximumTime: closingTime.toJSDate() };
}

/** Whether an order can be placed now, or ahead while the store takes such orders. */
export const takesOrders = (store: Store, occasion: string, scheduleAheadDisabled: boolean): boolean =>
  isStoreOpen(store, occasion).isOpen || (Boolean(store.allowsFutureOrders) && !scheduleAheadDisabled);

/** Whether the customer has to choose a time, and whether "as soon as possible" is unavailable. */
export function getShouldPromptScheduleAhead(
  store: Store | null | undefined,
  occasion: string | null | undefined,
  requestedTime?: string | null,
): { shouldPromptScheduleAhead: boolean; disableASAPButton: boolean } {
  if (!store || !occasion) return { shouldPromptScheduleAhead: true, disableASAPButton: true };
  const { isOpen } = isStoreOpen(store, occasion);
  return { shouldPromptScheduleAhead: !isOpen && !requestedTime, disableASAPButton: !isOpen };
}

/** Combines the day of one picker with the time of the other. */
export function createScheduleAheadTime(date: Date, time: Date): DateTime {
  const { year, month, day } = DateTime.fromJSDate(date);
  const { hour, minute, second } = DateTime.fromJSDate(time);
  return DateTime.local(year, month, day, hour, minute, second);
}

/** The requested time if it is still in the future, otherwise nothing. */
export function timeToCome(requestedTime: string | undefined): string | undefined {
  return requestedTime && Date.parse(requestedTime) > Date.now() ? requestedTime : undefined;
}

/** "today, Mar 04", or from two days ahead on "Friday, Mar 07". */
export function getScheduleAheadDateString(time: DateTime): string {
  const isNear = time.diffNow('days').days < 2;
  const day = isNear ? time.toRelativeCalendar({ unit: 'days' }) : time.toFormat('EEEE');
  return `${day}, ${time.toFormat('MMM dd')}`;
}
