import type { PastOrder } from 'client-core';
import { orderDetails } from './pastOrderTexts';

const order = (paymentMethods: PastOrder['paymentMethods'], pointsEarned?: number): PastOrder => ({
  orderId: '1',
  orderTime: '2025-03-03T18:00:00Z',
  total: { amount: 2345 },
  paymentMethods,
  authorizedLoyaltyMetrics: { pointsEarned },
});

test.each([
  [order([{ type: 'CARD', cardType: 'VISA', lastFour: '1234' }], 45), '$23.45 • Visa 1234  • +45 points'],
  [order([{ type: 'CARD', cardType: 'DINERS_CLUB' }], 0), '$23.45 • Diners club   '],
  [order([{ type: 'CASH' }]), '$23.45  '],
  [order(undefined, 45), '$23.45  • +45 points'],
])('a past order is summarised in one line: %#', (pastOrder, details) => {
  expect(orderDetails(pastOrder)).toBe(details);
});
