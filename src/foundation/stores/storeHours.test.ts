import type { Store, StoreHours } from 'client-core';
import { DateTime, Settings } from 'luxon';
import {
  getMaximumAndMinimumDate,
  getMaximumAndMinimumTimeForDate,
  getScheduleAheadDateString,
  getShouldPromptScheduleAhead,
} from './scheduleAhead';
import { getNextOpeningTime, isStoreOpen } from './storeHours';
import { getCarryoutStatus, getDeliveryStatus } from './storeStatus';

const zone = 'America/Chicago';
const everyDay = [1, 2, 3, 4, 5, 6, 7];

type Hours = [start: string, duration: string, days?: number[]];

function storeWith(hours: Hours[], store: Partial<Store> = {}): Store {
  const occasions = ['CARRYOUT', 'DELIVERY'] as const;
  return {
    storeId: '1',
    storeNumber: '012345',
    address1: '',
    city: '',
    state: '',
    postalCode: '',
    timezone: zone,
    allowsFutureOrders: true,
    hours: occasions.flatMap((occasionId) =>
      hours.map(([intervalStartTime, duration, days = everyDay]): StoreHours => ({
        occasionId,
        days,
        intervalStartTime,
        duration,
      })),
    ),
    occasions: occasions.map((occasionId) => ({ occasionId, name: occasionId })),
    ...store,
  };
}

const itIs = (time: string) => jest.setSystemTime(DateTime.fromISO(time, { zone }).toMillis());
const shown = (date: Date | undefined) => date && DateTime.fromJSDate(date).toFormat('yyyy-MM-dd HH:mm');

beforeAll(() => {
  jest.useFakeTimers();
  Settings.defaultZone = zone;
});
afterAll(() => {
  jest.useRealTimers();
  Settings.defaultZone = 'system';
});

// 2025-03-04 is a Tuesday, 2025-03-07 a Friday; clocks go forward on 2025-03-09 and back on 2025-11-02.
const tenToEleven: Hours[] = [['10:00:00', '13:00:00']];
const fridayNight: Hours[] = [
  ['18:00:00', '10:00:00', [5]],
  ['05:30:00', '12:00:00', [6]],
];

describe('isStoreOpen', () => {
  test.each<[name: string, now: string, hours: Hours[], flags: string]>([
    ['more than an hour before opening', '2025-03-04T08:59:59', tenToEleven, ''],
    ['an hour before opening', '2025-03-04T09:00:00', tenToEleven, 'isOpeningSoon'],
    ['at opening', '2025-03-04T10:00:00', tenToEleven, 'isOpen'],
    ['an hour before closing', '2025-03-04T22:00:00', tenToEleven, 'isOpen isClosingSoon'],
    ['at closing', '2025-03-04T23:00:00', tenToEleven, ''],
    ['after midnight, in the hours of the day before', '2025-03-08T01:30:00', fridayNight, 'isOpen'],
    ['before six, once those are over', '2025-03-08T05:00:00', fridayNight, ''],
    ['from six on, in the hours of the day itself', '2025-03-08T06:00:00', fridayNight, 'isOpen'],
    [
      'only the first hours of a day count',
      '2025-03-04T18:00:00',
      [
        ['08:00:00', '02:00:00'],
        ['17:00:00', '03:00:00'],
      ],
      '',
    ],
    ['round the clock', '2025-03-04T05:59:00', [['06:00:00', '24:00:00']], 'isOpen isClosingSoon'],
    [
      'the night the clocks go forward lasts as many hours',
      '2025-03-09T04:30:00',
      [['18:00:00', '10:00:00']],
      'isOpen isClosingSoon',
    ],
    ['and so does the one they go back', '2025-11-02T03:15:00', [['18:00:00', '10:00:00']], ''],
    ['no hours', '2025-03-04T12:00:00', [], ''],
  ])('%s', (_name, now, hours, flags) => {
    itIs(now);
    const info = isStoreOpen(storeWith(hours), 'CARRYOUT');
    const raised = (['isOpen', 'isOpeningSoon', 'isClosingSoon'] as const).filter((flag) => info[flag]);
    expect(raised.join(' ')).toBe(flags);
  });

  test('uses the time zone of the store, wherever the phone is', () => {
    itIs('2025-03-04T22:30:00');
    expect(isStoreOpen(storeWith(tenToEleven, { timezone: 'America/New_York' }), 'CARRYOUT').isOpen).toBe(
      false,
    );
  });
});

describe('getNextOpeningTime', () => {
  test.each<[name: string, now: string, hours: Hours[], text: string | undefined]>([
    ['opens later today', '2025-03-04T07:00:00', tenToEleven, 'Tue Mar 4 at 10:00 AM'],
    ['is open round the clock', '2025-03-04T15:00:00', [['06:00:00', '24:00:00']], 'Wed Mar 5 at 6:00 AM'],
    ['has closed for today', '2025-03-04T23:30:00', tenToEleven, 'Wed Mar 5 at 10:00 AM'],
    ['after midnight, while it is open', '2025-03-08T01:30:00', fridayNight, 'Sat Mar 8 at 5:30 AM'],
    ['after midnight, with the night over', '2025-03-05T01:00:00', tenToEleven, 'Wed Mar 5 at 10:00 AM'],
    [
      'after midnight, with the night over and no hours today',
      '2025-03-05T01:00:00',
      [['10:00:00', '13:00:00', [2, 4]]],
      'Thu Mar 6 at 10:00 AM',
    ],
    ['is closed tomorrow', '2025-03-04T23:30:00', [['10:00:00', '13:00:00', [2]]], undefined],
    ['has no hours today', '2025-03-04T12:00:00', [['10:00:00', '13:00:00', [3]]], undefined],
  ])('%s', (_name, now, hours, text) => {
    itIs(now);
    expect(getNextOpeningTime(storeWith(hours), 'CARRYOUT')).toBe(text);
  });
});

describe('getMaximumAndMinimumDate', () => {
  test.each<[occasion: string, now: string, hours: Hours[], earliest: string]>([
    ['CARRYOUT', '2025-03-04T22:29:00', tenToEleven, '2025-03-04 22:29'],
    ['CARRYOUT', '2025-03-04T22:31:00', tenToEleven, '2025-03-05 22:31'],
    ['DELIVERY', '2025-03-04T22:01:00', tenToEleven, '2025-03-05 22:01'],
    ['DELIVERY', '2025-03-05T01:30:00', [['18:00:00', '08:00:00']], '2025-03-05 01:30'],
    ['DELIVERY', '2025-03-05T01:30:00', tenToEleven, '2025-03-05 01:30'],
  ])('%s at %s', (occasion, now, hours, earliest) => {
    itIs(now);
    const { minimumDate, maximumDate } = getMaximumAndMinimumDate(storeWith(hours), occasion);
    expect(shown(minimumDate)).toBe(earliest);
    expect(maximumDate?.getTime()).toBe(DateTime.now().plus({ days: 7 }).toMillis());
  });

  test('a store without hours has no dates', () => {
    expect(getMaximumAndMinimumDate(storeWith([]), 'CARRYOUT')).toEqual({});
  });
});

describe('getMaximumAndMinimumTimeForDate', () => {
  test.each<[occasion: string, now: string, date: string, earliest: string]>([
    ['CARRYOUT', '2025-03-04T10:45:00', '2025-03-04', '2025-03-04 11:15'],
    ['CARRYOUT', '2025-03-04T10:46:00', '2025-03-04', '2025-03-04 11:30'],
    ['DELIVERY', '2025-03-04T10:50:00', '2025-03-04', '2025-03-04 12:00'],
    ['DELIVERY', '2025-03-04T23:50:00', '2025-03-04', '2025-03-05 01:00'],
    ['CARRYOUT', '2025-03-04T09:20:00', '2025-03-04', '2025-03-04 10:30'],
    ['CARRYOUT', '2025-03-04T08:00:00', '2025-03-04', '2025-03-04 10:00'],
    ['CARRYOUT', '2025-03-04T17:00:00', '2025-03-09', '2025-03-09 10:00'],
  ])('%s at %s for %s', (occasion, now, date, earliest) => {
    itIs(now);
    const selected = DateTime.fromISO(`${date}T12:00:00`).toJSDate();
    const { minimumTime, maximumTime } = getMaximumAndMinimumTimeForDate(
      selected,
      storeWith(tenToEleven),
      occasion,
    );
    expect(shown(minimumTime)).toBe(earliest);
    expect(shown(maximumTime)).toBe(`${date} 23:00`);
  });
});

test('a phone in another language shows the hours in English, as the texts around them', () => {
  Settings.defaultLocale = 'es';
  itIs('2025-03-04T22:10:00');
  const { status } = getCarryoutStatus(storeWith(tenToEleven));
  itIs('2025-03-04T23:30:00');
  const nextOpening = getNextOpeningTime(storeWith(tenToEleven), 'CARRYOUT');
  Settings.defaultLocale = 'en-US';
  expect(status).toBe('Ready in 15 minutes - Closes at 11:00 PM');
  expect(nextOpening).toBe('Wed Mar 5 at 10:00 AM');
});

test('the suggested time is the same moment on a phone in another time zone', () => {
  itIs('2025-03-04T17:07:00');
  Settings.defaultZone = 'America/New_York';
  const { minimumTime } = getMaximumAndMinimumTimeForDate(new Date(), storeWith(tenToEleven), 'CARRYOUT');
  Settings.defaultZone = zone;
  expect(minimumTime?.toISOString()).toBe('2025-03-04T23:45:00.000Z');
});

test.each([
  ['2025-03-04T20:00:00', 'today, Mar 04'],
  ['2025-03-05T13:00:00', 'tomorrow, Mar 05'],
  ['2025-03-06T11:00:00', 'in 2 days, Mar 06'],
  ['2025-03-07T13:00:00', 'Friday, Mar 07'],
])('the day row shows %s as %s', (time, text) => {
  itIs('2025-03-04T12:00:00');
  expect(getScheduleAheadDateString(DateTime.fromISO(time))).toBe(text);
});

test('a closed store asks for a time until the cart has one', () => {
  itIs('2025-03-04T23:30:00');
  const store = storeWith(tenToEleven);
  expect(getShouldPromptScheduleAhead(store, 'CARRYOUT')).toEqual({
    shouldPromptScheduleAhead: true,
    disableASAPButton: true,
  });
  expect(
    getShouldPromptScheduleAhead(store, 'CARRYOUT', '2025-03-05T17:00:00Z').shouldPromptScheduleAhead,
  ).toBe(false);
});

describe('status lines', () => {
  const lowerCase = storeWith(tenToEleven);
  lowerCase.occasions = JSON.parse(
    JSON.stringify(lowerCase.occasions)
      .toLowerCase()
      .replace(/occasionid/g, 'occasionId'),
  );
  const carryoutOnly = storeWith(tenToEleven, {
    occasions: [{ occasionId: 'CARRYOUT', name: '', serviceTime: 20 }],
  });

  test.each<[now: string, store: Store | undefined, carryout: string, delivery: string]>([
    ['12:00', undefined, 'Carryout store status unavailable', 'Delivery Status Unavailable'],
    ['12:00', lowerCase, 'Ready in 15 minutes', 'ETA 25-35 Mins'],
    [
      '22:10',
      carryoutOnly,
      'Ready in 20 minutes - Closes at 11:00 PM',
      'Delivery Unavailable - Carryout Only',
    ],
    ['09:30', storeWith(tenToEleven), 'Opens soon', 'Closed - Schedule Ahead Only'],
    [
      '08:00',
      storeWith(tenToEleven, { allowsFutureOrders: false }),
      'Closed - Schedule Ahead Unavailable',
      'Closed - Schedule Ahead Unavailable',
    ],
    [
      '12:00',
      storeWith(tenToEleven, { occasions: [{ occasionId: 'DELIVERY', name: '', serviceTime: 3 }] }),
      'Carryout store status unavailable',
      'ETA 3-8 Mins',
    ],
  ])('at %s', (time, store, carryout, delivery) => {
    itIs(`2025-03-04T${time}:00`);
    expect(getCarryoutStatus(store).status).toBe(carryout);
    expect(getDeliveryStatus(store).status).toBe(delivery);
  });
});
