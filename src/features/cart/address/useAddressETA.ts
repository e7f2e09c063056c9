import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** Where the order is handed over, and how soon that can be. */
export function useAddressETA() {
  return {
    formattedAddress: useAppSelector(orderSelectors.formattedOrderAddressSelector),
    isCarryout: useAppSelector(appStateSelectors.isCarryoutSelector),
    eta: useAppSelector(orderSelectors.etaSelector),
  };
}

export default useAddressETA;
