import { OrderActions, useStoreInfoQuery } from 'client-core';
import { useEffect } from 'react';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';

/** Reads the store anew when the customer returns to the app or to the store: its hours and waiting times change. */
export function useFreshStore(): void {
  const { dispatch, getState } = useAppStore();
  const storeId = useAppSelector(orderSelectors.storeIdSelector) ?? '';
  const { currentData: store } = useStoreInfoQuery(storeId, {
    skip: !storeId,
    // Seconds.
    refetchOnMountOrArgChange: 60,
    refetchOnFocus: true,
    refetchOnReconnect: true,
  });
  useEffect(() => {
    const { store: chosen } = getState().order;
    // The customer may just have chosen another one. Only the search gave the store's token and position.
    if (store && store.storeId === chosen?.storeId) dispatch(OrderActions.setStore({ ...chosen, ...store }));
  }, [dispatch, getState, store]);
}
