import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import type { MenuProduct } from 'client-core';
import { filterListsAddress } from '#/foundation/settings/remoteAddresses';

/** The listed ids as keys. */
export type FilterListIdRecord = Record<string, true | undefined>;

/** The ids under which a product can be listed as new: its own and those of its options. */
export const idsInProduct = ({ id, options }: Pick<MenuProduct, 'id' | 'options'>): string[] => [
  id,
  ...options.flatMap(({ modifiers }) => modifiers.map((modifier) => modifier.id)),
];

/** The lists that are maintained besides the menu: new products, and deals that can be added with one tap. */
export const newProductsAPI = createApi({
  reducerPath: 'rtkq/newProducts',
  // The start of the app waits for both.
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
