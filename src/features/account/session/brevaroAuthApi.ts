import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { buildKeys } from '#/platform/settings';

/** The brand's own version 1 service. Guests must be registered there before they can order. */
export const brevaroAuthApi = createApi({
  reducerPath: 'rtkq/brevaroAuthApi',
  // Has a timeout, because the splash screen may be waiting for it.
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
