import { tollanPizzaCart } from './cartReply';

export const updateCartItemTollanPizzaCarryout311016 = tollanPizzaCart('311016', {
  time: '2025-04-22T16:14:46Z',
  toppings: 3,
});
