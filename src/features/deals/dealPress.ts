import { type DealBuilder, menuApiDealBuilder } from 'client-core';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';

/** There is one deal builder for all deals: it belongs to the one pressed last. */
let lastPress = 0;

/** Begins a press on a deal; what it gives tells whether another has followed. */
export function beginDealPress(): () => boolean {
  lastPress += 1;
  const press = lastPress;
  return () => press === lastPress;
}

/** Loads all that a deal offers. A deal that can't be had is told of. */
export const loadDeal =
  (itemId: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<DealBuilder | undefined> => {
    const storeNumber = orderSelectors.storeNumberSelector(getState()) ?? '';
    const { getDealBuilder } = menuApiDealBuilder.endpoints;
    const { data } = await dispatch(getDealBuilder.initiate({ itemId, storeNumber }, { subscribe: false }));
    if (!data) showDealLoadError();
    return data;
  };

export function showDealLoadError(): void {
  showToast({
    type: 'errorToast',
    text1: 'There was an error loading your Deal',
    props: { dismissable: true },
  });
}
