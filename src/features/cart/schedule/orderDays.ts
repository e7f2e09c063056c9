import type { DiningOccasion, Store } from 'client-core';
import { DateTime } from 'luxon';
import {
  DAYS_AHEAD,
  getMaximumAndMinimumDate,
  getMaximumAndMinimumTimeForDate,
} from '#/foundation/stores/scheduleAhead';

/** The days for which an order can be scheduled, starting with the first one on which the store can still take it. */
export function orderDays(
  store: Store,
  occasion: DiningOccasion,
): { minimumDate?: Date; maximumDate?: Date } {
  const now = DateTime.now();
  const { maximumDate = now.plus({ days: DAYS_AHEAD }).toJSDate() } = getMaximumAndMinimumDate(
    store,
    occasion,
  );
  // Starts with the phone's today, which around midnight may be another day than the store's.
  for (let days = 0; days <= DAYS_AHEAD; days += 1) {
    const date = now.plus({ days }).toJSDate();
    const { minimumTime, maximumTime } = getMaximumAndMinimumTimeForDate(date, store, occasion);
    // In the last hour the first possible time may be that of closing.
    const takesOrders =
      minimumTime && maximumTime && minimumTime < maximumTime && minimumTime >= now.toJSDate();
    if (takesOrders && date <= maximumDate) return { minimumDate: date, maximumDate };
  }
  return {};
}
