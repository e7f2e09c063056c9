import { tollanPizzaCart } from './cartReply';

export const updateTipWithTipCarryoutStore317022 = tollanPizzaCart('317022', {
  time: '2025-04-22T16:17:41Z',
  toppings: 3,
  tip: 320,
});
