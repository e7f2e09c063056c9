import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** The address of the order, and how soon it can be ready. */
export function useAddressETA() {
  return {
    formattedAddress: useAppSelector(orderSelectors.formattedOrderAddressSelector),
    isCarryout: useAppSelector(appStateSelectors.isCarryoutSelector),
    eta: useAppSelector(orderSelectors.etaSelector),
  };
}

export default useAddressETA;
