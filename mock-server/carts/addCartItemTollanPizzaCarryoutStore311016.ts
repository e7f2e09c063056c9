import { tollanPizzaCart } from './cartReply';

export const addCartItemTollanPizzaCarryoutStore311016 = tollanPizzaCart('311016', {
  time: '2025-04-22T16:14:37Z',
  toppings: 6,
});
