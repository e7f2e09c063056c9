import type { Store, StoreSearchPayload } from '../model/store';
import { camelToSnake } from '../network/keyCase';
import { soundList } from '../network/soundReply';
import { storeApi } from '../network/storeApi';
import { CustomerActions } from '../store/customerSlice';

export const storeApiLocalization = storeApi.injectEndpoints({
  endpoints: (builder) => ({
    /** Finds the stores near a place, nearest first, or the store that delivers to an address. */
    storeSearch: builder.mutation<Store[], StoreSearchPayload>({
      queryFn: async (search, api, _options, send) => {
        if (!search.skipSetSearchAddress) api.dispatch(CustomerActions.setSearchAddress(search));
        const request = { url: '/stores/search', method: 'post', data: camelToSnake(search) } as const;
        const { data, error } = await send(request);
        if (error) return { error };
        const stores = soundList(data, 'store');
        return stores ? { data: stores } : { error: 'The store search has no result.' };
      },
    }),

    /** The key set with which localization tokens are signed. */
    getJwks: builder.query<unknown, void>({
      query: () => ({ url: '/localization/jwks', method: 'get' }),
    }),

    refreshLocalizationToken: builder.mutation<unknown, object>({
      query: (data) => ({ url: '/localization/refresh', method: 'post', data }),
    }),
  }),
});

export const { useGetJwksQuery, useRefreshLocalizationTokenMutation, useStoreSearchMutation } =
  storeApiLocalization;
