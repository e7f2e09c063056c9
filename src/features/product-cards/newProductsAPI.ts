import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { filterListsAddress } from '#/foundation/settings/remoteAddresses';

/** The listed ids; one that is missing isn't listed. */
export type FilterListIdRecord = Record<string, true | undefined>;

/** The lists kept beside the menu: products that are new, and deals that go into the cart in one tap. */
export const newProductsAPI = createApi({
  reducerPath: 'rtkq/newProducts',
  // Start-up waits for both.
  baseQuery: fetchBaseQuery({ baseUrl: filterListsAddress, timeout: 3000 }),
  endpoints: (builder) => ({
    getNewProducts: builder.query<FilterListIdRecord, void>({
      query: () => 'newProducts.json',
      transformResponse: toRecord,
    }),
    getQuickAddDeals: builder.query<FilterListIdRecord, void>({
      query: () => 'quickAddDeals.json',
      transformResponse: toRecord,
    }),
  }),
});

export const { useGetNewProductsQuery, useGetQuickAddDealsQuery } = newProductsAPI;

function toRecord({ ids }: { ids: string[] }): FilterListIdRecord {
  return Object.fromEntries(ids.map((id) => [id, true as const]));
}
