import { tollanPizzaCart } from './cartReply';

export const updateCartRecipientCarryoutStore317022 = tollanPizzaCart('317022', {
  time: '2025-04-22T16:17:51Z',
  toppings: 3,
  tip: 320,
  hasRecipient: true,
});
