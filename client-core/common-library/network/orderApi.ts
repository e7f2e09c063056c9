import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV2 } from './restBaseQueries';

export const orderApi = createApi({
  reducerPath: 'rtkq/order',
  baseQuery: axiosBaseQueryV2(),
  tagTypes: ['Cart'],
  endpoints: () => ({}),
});
