import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV1 } from './restBaseQueries';
import { inSession } from './session';

export const orderSessionApi = createApi({
  reducerPath: 'rtkq/order/session',
  baseQuery: inSession(axiosBaseQueryV1()),
  tagTypes: ['Cart'],
  endpoints: () => ({}),
});
