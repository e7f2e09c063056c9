/*
 * Canned reply for store 317022, promised 14 minutes and 59 seconds after ordering.
 */
import { placedOrder } from './placedOrder';

export const placeCustomerOrderTollanPizzaCarryoutStore317022 = placedOrder(
  '0D99577C8ACF43A397C188571412748C',
  '423749',
  '317022',
  '2025-04-22T16:03:03Z',
  '2025-04-22T16:18:02Z',
);
