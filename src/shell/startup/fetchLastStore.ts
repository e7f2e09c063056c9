import { menuApiContentGatewayHub, storeApiInfo } from 'client-core';
import type { AppDispatch, RootState } from '#/state/rootState';

type Store = { dispatch: AppDispatch; getState: () => RootState };

/** Asks for the menu and the hours of the last run's store, which need neither session nor cart. */
export function fetchLastStore({ dispatch, getState }: Store): void {
  const { carryoutInfo, deliveryInfo } = getState().appState.autoLocalizationInfo ?? {};
  const { store } = carryoutInfo ?? deliveryInfo ?? {};
  if (!store) return;
  const { getMenu } = menuApiContentGatewayHub.endpoints;
  void dispatch(getMenu.initiate(store.storeId, { subscribe: false }));
  void dispatch(storeApiInfo.endpoints.storeInfo.initiate(store.storeId, { subscribe: false }));
}
