import { tollanPizzaCart } from './cartReply';

export const updateCartItemTollanPizzaCarryout317022 = tollanPizzaCart('317022', {
  time: '2025-04-22T16:17:05Z',
  toppings: 3,
});
