import { tollanPizzaCart } from './cartReply';

export const updateTipWithTipCarryoutStore311016 = tollanPizzaCart('311016', {
  time: '2025-04-22T16:15:25Z',
  toppings: 3,
  tip: 320,
});
