import { tollanPizzaCart } from './cartReply';

export const updateCartRecipientCarryoutStore311016 = tollanPizzaCart('311016', {
  time: '2025-04-22T16:15:35Z',
  toppings: 3,
  tip: 320,
  hasRecipient: true,
});
