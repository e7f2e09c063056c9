import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV2 } from './restBaseQueries';
import { inSession } from './session';

export const orderApi = createApi({
  reducerPath: 'rtkq/order',
  baseQuery: inSession(axiosBaseQueryV2()),
  tagTypes: ['Cart'],
  endpoints: () => ({}),
});
