import type { Store, StoreHours } from 'client-core';
import { DateTime } from 'luxon';

export type OpeningAndClosingInfo = {
  isOpen: boolean;
  /** Opens within the hour. */
  isOpeningSoon: boolean;
  /** Closes within the hour. */
  isClosingSoon: boolean;
  /** In the store's time zone, as `closingTime`. Both are absent when the store has no hours that apply. */
  openingTime?: DateTime;
  closingTime?: DateTime;
  /** All of the occasion's hours. */
  hoursOfOccasion?: StoreHours[];
};

/** Before this hour, yesterday's opening hours still apply, because some stores close after midnight. */
const DAY_STARTS_AT_HOUR = 6;

export function isStoreOpen(store: Store, occasion: string): OpeningAndClosingInfo {
  const hours = (store.hours ?? []).filter(({ occasionId }) => occasionId === occasion);
  const now = storeNow(store);
  const yesterday = now.minus({ days: 1 });
  const isYesterdays = now.hour < DAY_STARTS_AT_HOUR && hoursOn(yesterday, hours) !== undefined;
  return openingAndClosing(hours, isYesterdays ? yesterday : now, now);
}

/** The opening hours on a day picked in the phone's calendar. */
export function isStoreOpenOnDate(store: Store, occasion: string, date: Date): OpeningAndClosingInfo {
  const hours = (store.hours ?? []).filter(({ occasionId }) => occasionId === occasion);
  const { year, month, day } = DateTime.fromJSDate(date);
  const now = storeNow(store);
  return openingAndClosing(hours, DateTime.fromObject({ year, month, day }, { zone: now.zone }), now);
}

/** Like `isStoreOpen`, but once yesterday's hours are over, today's apply even before `DAY_STARTS_AT_HOUR`. */
export function currentHours(store: Store, occasion: string): OpeningAndClosingInfo {
  const info = isStoreOpen(store, occasion);
  const { openingTime, closingTime, hoursOfOccasion } = info;
  if (!openingTime || !closingTime || !hoursOfOccasion) return info;
  const now = storeNow(store);
  if (openingTime.hasSame(now, 'day') || closingTime > now) return info;
  const today = openingAndClosing(hoursOfOccasion, now, now);
  return today.openingTime ? today : info;
}

/** "Tue Mar 4 at 10:00 AM": when the store takes orders again. */
export function getNextOpeningTime(store: Store, occasion: string): string | undefined {
  const { hoursOfOccasion } = isStoreOpen(store, occasion);
  if (!hoursOfOccasion || !store.timezone) return undefined;
  const now = storeNow(store);
  const openings = [now, now.plus({ days: 1 })].flatMap((day) => {
    const start = hoursOn(day, hoursOfOccasion)?.intervalStartTime;
    return start ? atClock(day, start) : [];
  });
  return openings.find((opening) => opening >= now)?.toFormat("ccc LLL d 'at' h:mm a");
}

/** "05:30 PM". */
export function formatTime(time: DateTime): string {
  return time.toFormat('hh:mm a');
}

/** In the store's time zone, and in English like the app's texts, whatever the phone's language. */
export function storeNow({ timezone }: Store): DateTime {
  return DateTime.now()
    .setZone(timezone || 'local')
    .setLocale('en-US');
}

/** Milliseconds of "HH:mm:ss". */
export function convertDurationToMs(duration: string, unit = 'Hours'): number {
  if (unit !== 'Hours' || !duration) return 0;
  const [hours, minutes, seconds] = clockFields(duration);
  return (hours * 3600 + minutes * 60 + seconds) * 1000;
}

function openingAndClosing(hours: StoreHours[], day: DateTime, now: DateTime): OpeningAndClosingInfo {
  const { intervalStartTime, duration } = hoursOn(day, hours) ?? {};
  if (!intervalStartTime || !duration) return { isOpen: false, isOpeningSoon: false, isClosingSoon: false };

  const openingTime = atClock(day, intervalStartTime);
  const closingTime = openingTime.plus(convertDurationToMs(duration));
  const isOpen = openingTime <= now && now < closingTime;
  const inAnHour = now.plus({ hours: 1 });
  return {
    isOpen,
    isOpeningSoon: now < openingTime && inAnHour >= openingTime,
    isClosingSoon: isOpen && inAnHour >= closingTime,
    openingTime,
    closingTime,
    hoursOfOccasion: hours,
  };
}

/** The first entry for the day counts. */
function hoursOn(day: DateTime, hours: StoreHours[]) {
  return hours.find(({ days }) => days.includes(day.weekday));
}

function atClock(day: DateTime, clock: string) {
  const [hour, minute, second] = clockFields(clock);
  return day.set({ hour, minute, second, millisecond: 0 });
}

function clockFields(text: string): [number, number, number] {
  const [hours = 0, minutes = 0, seconds = 0] = text.split(':').map((field) => parseInt(field, 10) || 0);
  return [hours, minutes, seconds];
}
