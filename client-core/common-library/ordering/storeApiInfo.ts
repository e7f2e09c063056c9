import { menuApiDealBuilder } from './menuApiDealBuilder';
import type { DealBuilder } from '../model/deal';
import type { Store } from '../model/store';
import { coreState, type RequestError } from '../network/requestTypes';
import { snakeToCamel } from '../network/snakeToCamel';
import { orFail, soundReply } from '../network/soundReply';
import { storeApi } from '../network/storeApi';

export type MarketingCodeRequest = { storeNumber: string; marketingCode: string };

export const storeApiInfo = storeApi.injectEndpoints({
  endpoints: (builder) => ({
    storeInfo: builder.query<Store, string>({
      query: (storeNumber) => ({ url: `/stores/${encodeURIComponent(storeNumber)}`, method: 'get' }),
      transformResponse: (reply) => orFail(soundReply(reply, 'store')),
    }),

    /** The id of the discount that a marketing code stands for; empty when there is none. */
    getDiscountCode: builder.query<string, MarketingCodeRequest>({
      query: (request) => ({ url: marketingCodePath(request), method: 'get' }),
      transformResponse: (reply) => {
        const { discountId, masterDiscountId } = snakeToCamel<Discount>(reply);
        return discountId || masterDiscountId || '';
      },
    }),

    /** On the commerce platform the marketing code opens the deal itself. */
    getDiscountFromMarketingCode: builder.query<DealBuilder, MarketingCodeRequest>({
      queryFn: async (request, api, _options, send) => {
        let itemId = request.marketingCode;
        if (!coreState(api).coreConfig.isKorvuEcomm) {
          const { data, error } = await send({ url: marketingCodePath(request), method: 'get' });
          if (error) return { error };
          const [discount] = (data as { discount?: { name: string }[] }).discount ?? [];
          if (!discount) return { error: 'no discount codes returned in response' };
          itemId = discount.name;
        }
        const { getDealBuilder } = menuApiDealBuilder.endpoints;
        const deal = await api.dispatch(
          getDealBuilder.initiate({ itemId, storeNumber: request.storeNumber }, { subscribe: false }),
        );
        return deal.data ? { data: deal.data } : { error: deal.error as RequestError };
      },
      structuralSharing: false,
    }),
  }),
});

export const { useGetDiscountCodeQuery, useGetDiscountFromMarketingCodeQuery, useStoreInfoQuery } =
  storeApiInfo;

function marketingCodePath({ marketingCode, storeNumber }: MarketingCodeRequest): string {
  const store = encodeURIComponent(storeNumber);
  return `/stores/${store}/discounts/marketing-code/${encodeURIComponent(marketingCode)}`;
}

type Discount = { discountId?: string; masterDiscountId?: string };
