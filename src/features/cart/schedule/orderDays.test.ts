import type { Store } from 'client-core';
import { DateTime, Settings } from 'luxon';
import { orderDays } from './orderDays';

const timezone = 'America/Chicago';
const aStore = (days: number[], duration = '12:00:00'): Store => ({
  storeId: '1',
  storeNumber: '1',
  address1: '',
  city: '',
  state: '',
  postalCode: '',
  timezone,
  hours: [{ occasionId: 'CARRYOUT', days, intervalStartTime: '11:00:00', duration }],
});

beforeAll(() => {
  jest.useFakeTimers();
  Settings.defaultZone = timezone;
});
afterAll(() => {
  jest.useRealTimers();
  Settings.defaultZone = 'system';
});

// 4 March 2025 was a Tuesday.
test.each<[string, string, number[], string | undefined]>([
  ['today', '17:07', [2], '2025-03-04'],
  ['tomorrow, as it is too late today', '22:45', [1, 2, 3, 4, 5, 6, 7], '2025-03-05'],
  ['tomorrow, as the store closes at the first time left', '22:20', [2, 3], '2025-03-05'],
  ['the next open day, as the store is closed today', '12:00', [5], '2025-03-07'],
  ['the next open day, as it is too late today', '22:45', [2, 6], '2025-03-08'],
  ['none, as the store never opens', '12:00', [], undefined],
])('the first possible day is %s', (_name, clock, days, expected) => {
  jest.setSystemTime(DateTime.fromISO(`2025-03-04T${clock}`).toMillis());
  const { minimumDate } = orderDays(aStore(days), 'CARRYOUT');
  expect(minimumDate && DateTime.fromJSDate(minimumDate).toISODate()).toBe(expected);
});

test.each([
  ['America/Denver', '2025-03-05T00:30', '2025-03-05', '12:00:00'],
  ['America/Denver', '2025-03-05T00:30', '2025-03-05', '14:00:00'],
  ['America/New_York', '2025-03-04T23:30', '2025-03-05', '12:00:00'],
])(
  'a phone in %s offers the first open day while the store has another date',
  (zone, storeTime, day, open) => {
    Settings.defaultZone = zone;
    jest.setSystemTime(DateTime.fromISO(storeTime, { zone: timezone }).toMillis());
    const { minimumDate } = orderDays(aStore([1, 2, 3, 4, 5, 6, 7], open), 'CARRYOUT');
    expect(minimumDate && DateTime.fromJSDate(minimumDate).toISODate()).toBe(day);
  },
);
