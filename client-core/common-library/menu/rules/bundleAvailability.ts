import type { KorvuBundle, KorvuTimeFrame } from '../../model/korvuMenu';
import { filterItemByPrivateMetafield } from '../menuFilters';

/** Whether a deal is sold at the given time, in the phone's time zone. */
export function isBundleAvailableForTimeAndOccasion(
  { availability }: Pick<KorvuBundle, 'availability'>,
  now: Date,
  occasion: string,
): boolean {
  if (!availability?.schedule) return false;
  if (availability.schedule.length === 0) return true;
  // Only the first entry for an occasion counts.
  const timeFrame = availability.schedule.find((entry) => entry.occasion === occasion)?.timeFrame;
  return timeFrame !== undefined && !timeFrame.blackout && isInTimeFrame(timeFrame, now);
}

/** Whether a deal is offered for adding in one tap. */
export function checkIsDealAvailable({
  deal,
  isPreviewMode,
  currentOccasion,
  now,
}: {
  deal: KorvuBundle;
  isPreviewMode: boolean;
  currentOccasion: string;
  now: Date;
}): boolean {
  return (
    isBundleAvailableForTimeAndOccasion(deal, now, currentOccasion) &&
    (isPreviewMode || (filterItemByPrivateMetafield(deal) && deal.visibleOnline === true))
  );
}

function isInTimeFrame(frame: KorvuTimeFrame, now: Date): boolean {
  const start = readTime(frame.intervalStartTime);
  const duration = readTime(frame.duration);
  if (!start || !duration) return false;

  const weekday = now.getDay() || 7;
  if (!frame.days.includes(weekday)) return false;

  const today: Day = [now.getFullYear(), now.getMonth(), now.getDate()];
  const moment = new Date(now).setMilliseconds(0);
  const isWithin = (from: Day, to: Day): boolean =>
    moment >= at(from, start) && moment <= at(to, start, duration);

  if (!isWithin(today, today)) return false;
  if (!frame.startDate || !frame.endDate) return true;
  return isWithin(readDate(frame.startDate), readDate(frame.endDate));
}

type Time = [hours: number, minutes: number, seconds: number];
type Day = [year: number, month: number, day: number];

const nothing: Time = [0, 0, 0];

/** `Date` takes care of times past midnight and of daylight saving time. */
function at([year, month, day]: Day, time: Time, duration = nothing): number {
  return new Date(
    year,
    month,
    day,
    time[0] + duration[0],
    time[1] + duration[1],
    time[2] + duration[2],
  ).getTime();
}

function readTime(text: string | null | undefined): Time | undefined {
  const [hours, minutes, seconds] = (text ?? '').split(':').map(Number);
  if (hours === undefined || minutes === undefined || seconds === undefined) return undefined;
  return [hours, minutes, seconds].every(Number.isFinite) ? [hours, minutes, seconds] : undefined;
}

/** Ignores any time and offset after the date. */
function readDate(text: string): Day {
  const [year = NaN, month = NaN, day = NaN] = text.split('T', 1)[0]?.split('-').map(Number) ?? [];
  return [year, month - 1, day];
}
