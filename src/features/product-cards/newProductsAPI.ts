import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import type { MenuProduct } from 'client-core';
import { filterListsAddress } from '#/foundation/settings/remoteAddresses';

/** The listed ids; one that is missing isn't listed. */
export type FilterListIdRecord = Record<string, true | undefined>;

/** The ids by which a product may be listed as new: its own, and those of what it can be made with. */
export const idsInProduct = ({ id, options }: Pick<MenuProduct, 'id' | 'options'>): string[] => [
  id,
  ...options.flatMap(({ modifiers }) => modifiers.map((modifier) => modifier.id)),
];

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
