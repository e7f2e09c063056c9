import type { Store } from '../model/store';
import { snakeToCamel } from '../network/snakeToCamel';
import { storeApi } from '../network/storeApi';

export type MarketingCodeRequest = { storeNumber: string; marketingCode: string };

export const storeApiInfo = storeApi.injectEndpoints({
  endpoints: (builder) => ({
    storeInfo: builder.query<Store, string>({
      query: (storeNumber) => ({ url: `/stores/${encodeURIComponent(storeNumber)}`, method: 'get' }),
      transformResponse: (reply) => snakeToCamel<Store>(reply),
    }),

    /** The id of the discount that a marketing code stands for; empty when there is none. */
    getDiscountCode: builder.query<string, MarketingCodeRequest>({
      query: (request) => ({ url: marketingCodePath(request), method: 'get' }),
      transformResponse: (reply) => {
        const { discountId, masterDiscountId } = snakeToCamel<Discount>(reply);
        return discountId || masterDiscountId || '';
      },
    }),
  }),
});

export const { useGetDiscountCodeQuery, useStoreInfoQuery } = storeApiInfo;

export function marketingCodePath({ marketingCode, storeNumber }: MarketingCodeRequest): string {
  const store = encodeURIComponent(storeNumber);
  return `/stores/${store}/discounts/marketing-code/${encodeURIComponent(marketingCode)}`;
}

type Discount = { discountId?: string; masterDiscountId?: string };
