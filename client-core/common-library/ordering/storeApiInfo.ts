import { fetchDealBuilder } from './fetchDealBuilder';
import type { DealBuilder } from '../model/deal';
import type { Store } from '../model/store';
import { getDealOfMarketingCode, marketingCodePath } from './legacy/marketingCode';
import { byBackEnd } from '../network/byBackEnd';
import { snakeToCamel } from '../network/keyCase';
import type { RequestApi } from '../network/requestTypes';
import { orFail, soundReply } from '../network/soundReply';
import { storeApi } from '../network/storeApi';

export type MarketingCodeRequest = { storeNumber: string; marketingCode: string };

export const storeApiInfo = storeApi.injectEndpoints({
  endpoints: (builder) => ({
    storeInfo: builder.query<Store, string>({
      query: (storeNumber) => ({ url: `/stores/${encodeURIComponent(storeNumber)}`, method: 'get' }),
      transformResponse: (reply) => orFail(soundReply(reply, 'store')),
    }),

    /** The id of the discount that belongs to a marketing code, or an empty string. */
    getDiscountCode: builder.query<string, MarketingCodeRequest>({
      query: (request) => ({ url: marketingCodePath(request), method: 'get' }),
      transformResponse: (reply) => {
        const { discountId, masterDiscountId } = snakeToCamel<Discount>(reply);
        return discountId || masterDiscountId || '';
      },
    }),

    /** On the commerce platform, the marketing code itself identifies the deal. */
    getDiscountFromMarketingCode: builder.query<DealBuilder, MarketingCodeRequest>({
      queryFn: byBackEnd(dealOfMarketingCode, getDealOfMarketingCode),
      structuralSharing: false,
    }),
  }),
});

export const { useGetDiscountCodeQuery, useGetDiscountFromMarketingCodeQuery, useStoreInfoQuery } =
  storeApiInfo;

function dealOfMarketingCode({ marketingCode, storeNumber }: MarketingCodeRequest, api: RequestApi) {
  return fetchDealBuilder(api, { itemId: marketingCode, storeNumber });
}

type Discount = { discountId?: string; masterDiscountId?: string };
