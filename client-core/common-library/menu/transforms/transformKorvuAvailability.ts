import type { KorvuScheduleEntry } from '../../model/korvuMenu';
import type { Availability } from '../../model/menu';

export function transformKorvuAvailability(
  schedule: KorvuScheduleEntry[] | null | undefined,
): Availability[] {
  return (schedule ?? []).map(({ occasion, timeFrame }) => ({
    days: timeFrame.days,
    startTime: timeFrame.startDate ?? '',
    endTime: timeFrame.endDate ?? '',
    occasion,
    status: '',
  }));
}
