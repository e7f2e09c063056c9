/*
 * Canned reply for an order at store 311016, promised 15 minutes after ordering.
 */
import { placedOrder } from './placedOrder';

export const placeCustomerOrderTollanPizzaCarryoutStore311016 = placedOrder(
  'BB960740087A4672BAD16467FD63947C',
  '423748',
  '311016',
  '2025-04-22T16:00:46Z',
  '2025-04-22T16:15:46Z',
);
