import { menuApiContentGatewayHub, type ContentGatewayMenuHubRequest } from './menuApiContentGatewayHub';
import { DiningOccasion } from '../../model/domainEnums';
import { coreState, type RequestApi, type RequestError } from '../../network/requestTypes';

/** The cart's occasion, or carryout by default. */
export const cartOccasion = (api: Pick<RequestApi, 'getState'>): string =>
  coreState(api).order.cart?.occasionId || DiningOccasion.CARRYOUT;

/** Doesn't subscribe to the result. Otherwise the cache would keep it forever. */
export async function fetchMenuHub(
  { dispatch }: Pick<RequestApi, 'dispatch'>,
  request: ContentGatewayMenuHubRequest,
) {
  const { getContentGatewayMenuHub } = menuApiContentGatewayHub.endpoints;
  const { data, error } = await dispatch(getContentGatewayMenuHub.initiate(request, { subscribe: false }));
  return data ? { data } : { error: error as RequestError };
}
