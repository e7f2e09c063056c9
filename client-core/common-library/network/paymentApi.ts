import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryPay } from './restBaseQueries';
import { inSession } from './session';

export const paymentApi = createApi({
  reducerPath: 'rtkq/payment',
  baseQuery: inSession(axiosBaseQueryPay()),
  endpoints: () => ({}),
});
