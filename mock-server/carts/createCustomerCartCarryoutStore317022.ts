import { emptyCart } from './cartReply';

export const createCustomerCartCarryoutStore317022 = emptyCart('317022', '2025-04-22T16:16:39Z');
