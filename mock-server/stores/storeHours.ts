/**
 * Expands short opening patterns into the hours records of the store replies. `storeHours` looks
 * up a pattern by name and passes its tuples through `hoursEntry`, and `earliestOpening` searches
 * the resulting records. The second time in a tuple is a length and not a closing time: '10:30'
 * with '13:30' lasts until midnight.
 */
type Opening = [days: number[], intervalStartTime: string, duration: string, weight?: number];

export type HoursEntry = ReturnType<typeof hoursEntry>;

/** Opening times by their name in the store table. A single list is for both occasions. */
const patterns = {
  A: [
    [[4, 1, 2, 3], '10:30', '12:30'],
    [[5, 6], '10:30', '13:30'],
    [[7], '16:00', '07:00'],
  ],
  B: {
    carryout: [[[5, 6, 7, 1, 2, 3], '08:00', '14:00']],
    delivery: [[[5, 6, 7, 1, 2, 3, 4], '08:00', '14:00']],
  },
  C: [
    [[4, 7, 1, 2, 3], '10:00', '13:00'],
    [[5, 6], '10:00', '14:00'],
  ],
  D: [
    [[4, 7, 1, 2, 3], '10:30', '11:30'],
    [[5, 6], '10:30', '12:30'],
  ],
  E: [
    [[4, 3], '11:00', '11:00'],
    [[5, 6], '11:00', '12:00'],
    [[7], '11:00', '09:00'],
  ],
  F: [
    [[4, 7, 1, 2, 3], '11:00', '11:00'],
    [[5, 6], '11:00', '12:00'],
  ],
  G: [
    [[4, 7, 1, 2, 3], '10:30', '12:30'],
    [[5, 6], '10:30', '13:30'],
  ],
  H: [
    [[4, 7, 1, 2, 3], '10:00', '14:00'],
    [[5, 6], '10:00', '15:00'],
  ],
  I: [
    [[4, 7, 1, 2, 3], '11:00', '11:00'],
    [[5, 6], '11:00', '13:00'],
  ],
  J: {
    carryout: [
      [[4, 7, 1, 2, 3], '10:00', '13:00'],
      [[5, 6], '10:00', '14:00'],
    ],
    delivery: [
      [[4, 7, 1, 3], '10:00', '13:00'],
      [[5, 6], '10:00', '14:00'],
      [[2], '09:45', '13:15'],
    ],
  },
  K: [
    [[4, 1, 2, 3], '11:00', '11:00'],
    [[5, 6], '11:00', '12:00'],
    [[7], '11:00', '10:00'],
  ],
  L: [
    [[4, 5, 6, 1, 2, 3], '11:00', '11:00'],
    [[7], '11:00', '10:00'],
  ],
  info311016: [
    [[1, 2, 3, 7], '10:30', '12:30'],
    [[2], '10:30', '12:30', 1],
    [[4], '08:00', '15:00'],
    [[5, 6], '10:30', '13:30'],
  ],
  info317022: [
    [[1, 2, 3, 4, 7], '10:00', '13:00'],
    [[2], '10:00', '13:00', 1],
    [[5, 6], '10:00', '14:00'],
  ],
} satisfies Record<string, Opening[] | { carryout: Opening[]; delivery: Opening[] }>;

/**
 * `satisfies` checks the table but keeps its literal keys, so a misspelled pattern name fails to
 * compile.
 */
export type HoursPattern = keyof typeof patterns;

/**
 * Carryout entries come first. Pattern A serves both occasions and gives 3 + 3 entries, while J
 * gives 2 + 3. The `days` arrays belong to the pattern and are shared by the entries, so they must
 * not be changed.
 */
export function storeHours(name: HoursPattern): HoursEntry[] {
  const pattern: Opening[] | { carryout: Opening[]; delivery: Opening[] } = patterns[name];
  const { carryout, delivery } = Array.isArray(pattern) ? { carryout: pattern, delivery: pattern } : pattern;
  return [
    ...carryout.map((opening) => hoursEntry('CARRYOUT', opening)),
    ...delivery.map((opening) => hoursEntry('DELIVERY', opening)),
  ];
}

/** The earliest time at which the store opens on a weekday (1 is Monday). */
export function earliestOpening(hours: HoursEntry[], day: number): string {
  // The times have leading zeros, so sorting them as text also sorts them by time. For pattern J
  // on day 2, '09:45:00' from delivery comes before '10:00:00' from carryout. A day without an
  // entry gives midnight.
  const times = hours.filter((entry) => entry.days.includes(day)).map((entry) => entry.interval_start_time);
  return times.sort()[0] ?? '00:00:00';
}

/**
 * Adds the seconds to both times. The `weight` key is missing, not undefined, when the tuple has
 * none.
 */
function hoursEntry(occasion: 'CARRYOUT' | 'DELIVERY', [days, start, duration, weight]: Opening) {
  return {
    days,
    duration: `${duration}:00`,
    end_date: '0001-01-01T00:00:00.000Z',
    interval_start_time: `${start}:00`,
    name: 'Hours',
    occasion_id: occasion,
    start_date: '0001-01-01T00:00:00.000Z',
    ...(weight !== undefined && { weight }),
  };
}
