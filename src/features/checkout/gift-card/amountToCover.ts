import type { RootState } from '#/state/rootState';

/** Cents that a gift card has to pay: a tip is then given by hand. */
export const amountToCover = ({ order: { cart } }: RootState): number =>
  (cart?.total ?? 0) - (cart?.tip ?? 0);
