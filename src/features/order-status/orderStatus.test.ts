import type { OrderStatusResponse, StepStatus } from 'client-core';
import { DateTime } from 'luxon';
import { getCurrentStep, transformStepText } from './orderProgress';
import { isLongPast, isScheduledAhead, readyAtTimeWindow, scheduledTime } from './orderTimes';
import { getRoktAttributes } from './useRokt';

test.each<[StepStatus, StepStatus, StepStatus, string | undefined]>([
  ['STEP_IN_PROGRESS', 'STEP_PENDING', 'STEP_PENDING', 'Received'],
  ['STEP_COMPLETE', 'STEP_IN_PROGRESS', 'STEP_IN_PROGRESS', 'Preparing'],
  ['STEP_COMPLETE', 'STEP_COMPLETE', 'STEP_IN_PROGRESS', 'On the way'],
  ['STEP_COMPLETE', 'STEP_COMPLETE', 'STEP_COMPLETE', undefined],
])('steps at %s, %s, %s read "%s"', (received, inOven, outForDelivery, words) => {
  const step = getCurrentStep({
    received: { status: received },
    inOven: { status: inOven },
    outForDelivery: { status: outForDelivery },
  });
  expect(transformStepText(step)).toBe(words);
});

test('a delivery has a window of ten minutes, and an order without an estimate takes 45 minutes', () => {
  const local = (text: string) => DateTime.fromISO(`2026-05-14T${text}`);
  expect(readyAtTimeWindow(local('16:05').toSeconds())).toBe('4:05 PM-4:15 PM');
  expect(readyAtTimeWindow(0, local('15:30').toISO() ?? '')).toBe('4:15 PM-4:25 PM');
  expect(scheduledTime(undefined, local('16:15').toISO() ?? '')).toBe('Thu, May 14, 4:15 PM');
});

test('an order counts as scheduled from 30 minutes ahead, and as over 70 minutes after its time', () => {
  const inMinutes = (minutes: number) => DateTime.now().plus({ minutes, seconds: 1 }).toISO() ?? '';
  expect([29, 30].map(inMinutes).map(isScheduledAhead)).toEqual([false, true]);
  expect([-60, -71].map(inMinutes).map((time) => isLongPast(time, {}))).toEqual([false, true]);
  expect([isScheduledAhead(undefined), isLongPast(undefined, {})]).toEqual([false, false]);
});

test('a fast clock does not end an order too early', () => {
  const ago = (minutes: number) => DateTime.now().minus({ minutes }).toISO() ?? '';
  const fast = { queryTime: ago(85) };
  expect([60, 90, 160].map((minutes) => isLongPast(ago(minutes), fast, Date.now()))).toEqual([
    false,
    false,
    true,
  ]);
  expect([90, 26 * 60].map((minutes) => isLongPast(ago(minutes)))).toEqual([false, true]);
});

test('the offer service gets no personal data of a customer who has opted out of its sale', () => {
  const order: OrderStatusResponse = {
    orderNumber: '1',
    customerFirstName: 'Pat',
    customerPhone: '5552345678',
  };
  const customer = { customerId: '1', email: 'pat@example.com' };
  expect(getRoktAttributes(order, customer, undefined, undefined, false)).toMatchObject({
    email: 'pat@example.com',
    firstname: 'Pat',
    customertype: 'member',
    deliverytype: 'carryout',
  });
  const guarded = getRoktAttributes(order, { ...customer, doNotSellFlag: true }, undefined, undefined, false);
  expect(JSON.stringify(guarded)).not.toMatch(/pat|555|member/i);
});
