import type { DiningOccasion, Store } from 'client-core';
import { DateTime } from 'luxon';
import {
  DAYS_AHEAD,
  getMaximumAndMinimumDate,
  getMaximumAndMinimumTimeForDate,
} from '#/foundation/stores/scheduleAhead';

/** The days for which an order can be scheduled, starting with the first one on which the store is open. */
export function orderDays(
  store: Store,
  occasion: DiningOccasion,
): { minimumDate?: Date; maximumDate?: Date } {
  const now = DateTime.now();
  const { minimumDate = now.toJSDate(), maximumDate = now.plus({ days: DAYS_AHEAD }).toJSDate() } =
    getMaximumAndMinimumDate(store, occasion);
  for (let days = 0; days <= DAYS_AHEAD; days += 1) {
    const date = DateTime.fromJSDate(minimumDate).plus({ days }).toJSDate();
    const isOpen = getMaximumAndMinimumTimeForDate(date, store, occasion).minimumTime !== undefined;
    if (isOpen && date <= maximumDate) return { minimumDate: date, maximumDate };
  }
  return {};
}
