import type { BaseQueryApi } from '@reduxjs/toolkit/query';

import { DiningOccasion } from '../../model/domainEnums';
import type { KorvuMenu } from '../../model/korvuMenu';
import type { MenuHub } from '../../model/menu';
import type { BaseQueryError } from '../../network/requestTypes';
import type { CoreState } from '../../store/coreState';
import { menuApiContentGatewayHub, type ContentGatewayMenuHubRequest } from './menuApiContentGatewayHub';

type Api = Pick<BaseQueryApi, 'dispatch' | 'getState'>;
type Outcome<Data> = { data: Data; error?: undefined } | { data?: undefined; error: BaseQueryError };

export const coreState = ({ getState }: Pick<Api, 'getState'>) => getState() as CoreState;

/** What the cart is ordered for. */
export const cartOccasion = (api: Pick<Api, 'getState'>): string =>
  coreState(api).order.cart?.occasionId || DiningOccasion.CARRYOUT;

/* Requests inside requests leave no subscription behind, or their results would stay for good. */

export async function fetchMenu(
  { dispatch }: Pick<Api, 'dispatch'>,
  storeNumber: string,
): Promise<Outcome<KorvuMenu>> {
  const { getMenu } = menuApiContentGatewayHub.endpoints;
  const { data, error } = await dispatch(getMenu.initiate(storeNumber, { subscribe: false }));
  return data ? { data } : { error: error as BaseQueryError };
}

export async function fetchMenuHub(
  { dispatch }: Pick<Api, 'dispatch'>,
  request: ContentGatewayMenuHubRequest,
): Promise<Outcome<MenuHub>> {
  const { getContentGatewayMenuHub } = menuApiContentGatewayHub.endpoints;
  const { data, error } = await dispatch(getContentGatewayMenuHub.initiate(request, { subscribe: false }));
  return data ? { data } : { error: error as BaseQueryError };
}
