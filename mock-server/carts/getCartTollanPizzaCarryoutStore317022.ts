import { tollanPizzaCart } from './cartReply';

export const getCartTollanPizzaCarryoutStore317022 = tollanPizzaCart('317022', {
  time: '2025-04-22T16:17:14Z',
  toppings: 3,
});
