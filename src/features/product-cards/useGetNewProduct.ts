import { useEffect } from 'react';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { newProductsAPI } from './newProductsAPI';

const { getNewProducts } = newProductsAPI.endpoints;
const selectNewProducts = getNewProducts.select();

/**
 * Whether one of the ids is in the list of new products. Reads the cached list without subscribing to the request,
 * because cards mount and unmount all the time while a list scrolls.
 */
export function useGetNewProduct(ids: readonly string[]): boolean {
  const dispatch = useCustomDispatch();
  useEffect(() => dispatch(fetchIfMissing), [dispatch]);
  return useAppSelector((state) => {
    const { data } = selectNewProducts(state);
    return data !== undefined && ids.some((id) => data[id]);
  });
}

function fetchIfMissing(dispatch: AppDispatch, getState: () => RootState): void {
  // Not after a failure, or each card that scrolls into view would ask again.
  if (selectNewProducts(getState()).isUninitialized) void dispatch(getNewProducts.initiate());
}
