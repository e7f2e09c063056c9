import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryPay } from './restBaseQueries';

export const paymentApi = createApi({
  reducerPath: 'rtkq/payment',
  baseQuery: axiosBaseQueryPay(),
  endpoints: () => ({}),
});
