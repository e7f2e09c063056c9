import { menuApiDealBuilder, type DealBuilderRequest } from './menuApiDealBuilder';
import type { DealBuilder } from '../model/deal';
import type { RequestApi, RequestError } from '../network/requestTypes';

/** Doesn't subscribe to the result. Otherwise the cache would keep the deal forever. */
export async function fetchDealBuilder(
  { dispatch }: Pick<RequestApi, 'dispatch'>,
  request: DealBuilderRequest,
): Promise<{ data: DealBuilder; error?: undefined } | { data?: undefined; error: RequestError }> {
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const { data, error } = await dispatch(getDealBuilder.initiate(request, { subscribe: false }));
  return data ? { data } : { error: error as RequestError };
}
