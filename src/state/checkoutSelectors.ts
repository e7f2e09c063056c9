import type { RootState } from './rootState';

const checkoutSelectors = {
  giftCardSelector: (state: RootState) => state.checkoutState.giftCard,
  giftCardBalanceSelector: (state: RootState) => state.checkoutState.giftCard.balance,
  isPlacingOrderSelector: (state: RootState) => state.checkoutState.isPlacingOrder === true,
  tipSelector: (state: RootState) => state.order.cart?.tip,
};

export default checkoutSelectors;
