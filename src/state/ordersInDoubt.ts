import type { UnansweredOrder } from './appStateSlice';

/** An order whose answer was lost and the `former` ones behind it, as a list. */
export const listOrdersInDoubt = (first?: UnansweredOrder): UnansweredOrder[] =>
  first ? [first, ...listOrdersInDoubt(first.former)] : [];

/** The reverse of `listOrdersInDoubt`. */
export const chainOrdersInDoubt = (orders: UnansweredOrder[]): UnansweredOrder | undefined =>
  orders.reduceRight<UnansweredOrder | undefined>((former, order) => ({ ...order, former }), undefined);
