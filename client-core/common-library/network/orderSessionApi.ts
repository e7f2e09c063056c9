import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV1 } from './restBaseQueries';

export const orderSessionApi = createApi({
  reducerPath: 'rtkq/order/session',
  baseQuery: axiosBaseQueryV1(),
  tagTypes: ['Cart'],
  endpoints: () => ({}),
});
