import { DiningOccasion, type Store } from 'client-core';
import { setCarryoutLocalizationInfo } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import { type StoreOpening, useStoreOpening } from '../useStoreOpening';

type CarryoutLocalization = Pick<StoreOpening, 'callbacks' | 'isAutoLocalization' | 'requestedTime'> & {
  selectedStore: Store;
};

/** Sets the store for a carryout order and opens its menu. */
export function useCarryoutLocalization() {
  const dispatch = useCustomDispatch();
  const { openStore, isLoading } = useStoreOpening();

  const localizeForCarryout = ({ selectedStore: store, ...opening }: CarryoutLocalization): Promise<void> =>
    openStore({
      ...opening,
      store,
      occasion: DiningOccasion.CARRYOUT,
      rememberChoice: () => dispatch(setCarryoutLocalizationInfo({ store })),
    });

  return { localizeForCarryout, isLoading };
}
