import type { RootState } from './rootState';

const checkoutSelectors = {
  giftCardSelector: (state: RootState) => state.checkoutState.giftCard,
  giftCardBalanceSelector: (state: RootState) => state.checkoutState.giftCard.balance,
  tipSelector: (state: RootState) => state.order.cart?.tip,
};

export default checkoutSelectors;
