import { tollanPizzaCart } from './cartReply';

export const updateTipNoTipCarryoutStore311016 = tollanPizzaCart('311016', {
  time: '2025-04-22T16:15:14Z',
  toppings: 3,
});
