/*
 * Looks up the discount of a marketing code at a store and loads the deal builder for it. The
 * discount's name from the first reply serves as the item id in the second step.
 */
import type { RequestApi, Send } from '../../network/requestTypes';
import { fetchDealBuilder } from '../fetchDealBuilder';
import type { MarketingCodeRequest } from '../storeApiInfo';

/** The legacy service identifies a deal by the name of the discount that belongs to its marketing code. */
export async function getDealOfMarketingCode(
  request: MarketingCodeRequest,
  api: RequestApi,
  _options: unknown,
  send: Send,
) {
  const { data, error } = await send({ url: marketingCodePath(request), method: 'get' });
  if (error) return { error };
  // The first discount counts if there are several, and a missing or empty list ends in the error
  // below.
  const [discount] = (data as { discount?: { name: string }[] }).discount ?? [];
  if (!discount) return { error: 'no discount codes returned in response' };
  return fetchDealBuilder(api, { itemId: discount.name, storeNumber: request.storeNumber });
}

export function marketingCodePath({ marketingCode, storeNumber }: MarketingCodeRequest): string {
  const store = encodeURIComponent(storeNumber);
  return `/stores/${store}/discounts/marketing-code/${encodeURIComponent(marketingCode)}`;
}
