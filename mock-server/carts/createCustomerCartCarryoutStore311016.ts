import { emptyCart } from './cartReply';

export const createCustomerCartCarryoutStore311016 = emptyCart('311016', '2025-04-22T16:14:17Z');
