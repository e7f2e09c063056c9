import { type DealBuilder, menuApiDealBuilder } from 'client-core';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';

/** All deals share one builder, which belongs to the deal that was pressed last. */
let lastPress = 0;

/** Call this when a deal is pressed. The returned function tells whether this is still the latest press. */
export function beginDealPress(): () => boolean {
  lastPress += 1;
  const press = lastPress;
  return () => press === lastPress;
}

/** Loads a deal with its products. Tells the customer if the deal isn't available. */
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
