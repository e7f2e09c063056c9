import { tollanPizzaCart } from './cartReply';

export const addCartItemTollanPizzaCarryoutStore317022 = tollanPizzaCart('317022', {
  time: '2025-04-22T16:16:56Z',
  toppings: 6,
});
