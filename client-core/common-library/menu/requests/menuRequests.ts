import { menuApiContentGatewayHub, type ContentGatewayMenuHubRequest } from './menuApiContentGatewayHub';
import { DiningOccasion } from '../../model/domainEnums';
import type { KorvuMenu } from '../../model/korvuMenu';
import type { MenuHub } from '../../model/menu';
import { coreState, type RequestApi, type RequestError } from '../../network/requestTypes';

type Outcome<Data> = { data: Data; error?: undefined } | { data?: undefined; error: RequestError };

/** The cart's occasion, or carryout by default. */
export const cartOccasion = (api: Pick<RequestApi, 'getState'>): string =>
  coreState(api).order.cart?.occasionId || DiningOccasion.CARRYOUT;

/* These requests don't subscribe to their results. Otherwise the cache would keep the results forever. */

export async function fetchMenu(
  { dispatch }: Pick<RequestApi, 'dispatch'>,
  storeNumber: string,
): Promise<Outcome<KorvuMenu>> {
  const { getMenu } = menuApiContentGatewayHub.endpoints;
  const { data, error } = await dispatch(getMenu.initiate(storeNumber, { subscribe: false }));
  return data ? { data } : { error: error as RequestError };
}

export async function fetchMenuHub(
  { dispatch }: Pick<RequestApi, 'dispatch'>,
  request: ContentGatewayMenuHubRequest,
): Promise<Outcome<MenuHub>> {
  const { getContentGatewayMenuHub } = menuApiContentGatewayHub.endpoints;
  const { data, error } = await dispatch(getContentGatewayMenuHub.initiate(request, { subscribe: false }));
  return data ? { data } : { error: error as RequestError };
}
