import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV2 } from './restBaseQueries';

export const storeApi = createApi({
  reducerPath: 'rtkq/store',
  baseQuery: axiosBaseQueryV2(),
  endpoints: () => ({}),
});
