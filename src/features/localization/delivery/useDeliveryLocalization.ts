import type { CartDeliveryAddress, Store, StoreSearchPayload } from 'client-core';
import type { LocalizationCallbacks } from '../carryout/useCarryoutLocalization';

export type DeliveryLocalization = {
  store: Store;
  storeSearchPayload: StoreSearchPayload;
  address: CartDeliveryAddress;
  callbacks?: LocalizationCallbacks;
  isAutoLocalization?: boolean;
};

/** Delivery isn't offered yet: the customer is sent to choose a store. */
export function useDeliveryLocalization() {
  const localizeForDelivery = async ({ callbacks }: DeliveryLocalization): Promise<void> => {
    callbacks?.onError?.();
  };
  return { localizeForDelivery, isLoading: false };
}
