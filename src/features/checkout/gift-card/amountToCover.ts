import type { RootState } from '#/state/rootState';

/** What a gift card has to pay, in cents. The tip isn't included, because it is given in person. */
export const amountToCover = ({ order: { cart } }: RootState): number =>
  (cart?.total ?? 0) - (cart?.tip ?? 0);
