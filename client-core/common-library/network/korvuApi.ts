import { createApi, retry } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryKorvuAuth } from './axiosBaseQueryKorvuAuth';
import { inSession } from './session';

/** Milliseconds between attempts to get a token. */
export const grantRetry = { pause: 500 };

export const korvuApi = createApi({
  reducerPath: 'rtkq/customer/korvu',
  baseQuery: inSession(
    retry(axiosBaseQueryKorvuAuth(), {
      maxRetries: 2,
      backoff: () => new Promise((resolve) => setTimeout(resolve, grantRetry.pause)),
    }),
  ),
  tagTypes: ['Customer'],
  endpoints: () => ({}),
});
