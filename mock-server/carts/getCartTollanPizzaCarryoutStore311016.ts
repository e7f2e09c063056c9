import { tollanPizzaCart } from './cartReply';

export const getCartTollanPizzaCarryoutStore311016 = tollanPizzaCart('311016', {
  time: '2025-04-22T16:14:55Z',
  toppings: 3,
});
