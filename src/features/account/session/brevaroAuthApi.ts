import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { buildKeys } from '#/platform/settings';

/** The brand's own version 1 service, which must know a guest before he orders. */
export const brevaroAuthApi = createApi({
  reducerPath: 'rtkq/brevaroAuthApi',
  // The splash screen may wait for it.
  baseQuery: fetchBaseQuery({ baseUrl: buildKeys.BREVARO_V1_URL || '/', timeout: 10_000 }),
  endpoints: (builder) => ({
    registerKorvuGuestWithBrevaro: builder.mutation<void, { authToken: string }>({
      query: ({ authToken }) => ({
        url: 'korvu-guest',
        method: 'POST',
        params: { key: buildKeys.BREVARO_V1_KEY },
        headers: {
          Authorization: `Bearer ${authToken}`,
          'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8',
        },
        body: '',
        responseHandler: 'text',
      }),
      transformResponse: () => undefined,
    }),
  }),
});

export const { useRegisterKorvuGuestWithBrevaroMutation } = brevaroAuthApi;
