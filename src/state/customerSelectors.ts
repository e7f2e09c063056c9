import type { RootState } from './rootState';

const customerSelectors = {
  searchAddressSelector: (state: RootState) => state.customer.searchAddress,
  isGuestSelector: (state: RootState) => state.customer.isGuest,
  authTokenSelector: (state: RootState) => state.customer.authToken,
  /** Between two sessions there is no token, and requests would be refused. */
  hasTokenSelector: (state: RootState) => Boolean(state.customer.authToken),
};

export default customerSelectors;
