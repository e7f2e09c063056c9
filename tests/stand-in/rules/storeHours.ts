import { DateTime, Duration } from 'luxon';
import { closedStore, type StoreRecord } from '../services/storeRecords';
import type { World } from '../world';

type Hours = StoreRecord['hours'];

/** One interval from morning to morning, because before six o'clock the app still uses the previous day. */
const aroundTheClock: Hours = (['CARRYOUT', 'DELIVERY'] as const).map((occasion) => ({
  days: [1, 2, 3, 4, 5, 6, 7],
  duration: '24:00:00',
  end_date: '0001-01-01T00:00:00.000Z',
  interval_start_time: '06:00:00',
  name: 'Hours',
  occasion_id: occasion,
  start_date: '0001-01-01T00:00:00.000Z',
}));

export function openingHours(world: World, store: StoreRecord): Hours {
  if (world.areStoresShut || store.store_id === closedStore) return overForToday(world, store);
  return world.storesClose ? store.hours : aroundTheClock;
}

/**
 * The app uses its own clock to check whether a store is open, so the hours themselves must say that today's are over.
 */
function overForToday(world: World, store: StoreRecord): Hours {
  const today = storeTime(world, store).weekday;
  return aroundTheClock.flatMap((entry) => [
    { ...entry, days: [today], interval_start_time: '00:00:00', duration: '00:00:00' },
    {
      ...entry,
      days: entry.days.filter((day) => day !== today),
      interval_start_time: '10:00:00',
      duration: '12:00:00',
    },
  ]);
}

export function storeTime(world: World, store: StoreRecord): DateTime {
  return DateTime.fromJSDate(world.now(), { zone: store.timezone });
}

export function isOpenAt(world: World, store: StoreRecord, occasion: string, moment: Date): boolean {
  const local = DateTime.fromJSDate(moment, { zone: store.timezone });
  return openingHours(world, store)
    .filter((entry) => entry.occasion_id === occasion)
    .some((entry) =>
      // Yesterday's interval may reach past midnight.
      [local, local.minus({ days: 1 })].some((day) => {
        if (!entry.days.includes(day.weekday)) return false;
        const opening = day.startOf('day').plus(Duration.fromISOTime(entry.interval_start_time));
        const [hours = 0, minutes = 0] = entry.duration.split(':').map(Number);
        return local >= opening && local < opening.plus({ hours, minutes });
      }),
    );
}

/** Minutes from order to hand-over. */
export function serviceMinutes(store: StoreRecord, occasion: string): number {
  return store.occasions.find((entry) => entry.occasion_id === occasion)?.service_time ?? 15;
}
