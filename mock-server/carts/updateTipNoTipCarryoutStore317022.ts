import { tollanPizzaCart } from './cartReply';

export const updateTipNoTipCarryoutStore317022 = tollanPizzaCart('317022', {
  time: '2025-04-22T16:17:33Z',
  toppings: 3,
});
