import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV1 } from './restBaseQueries';

export const storeLocalizationApi = createApi({
  reducerPath: 'rtkq/storeLoc',
  baseQuery: axiosBaseQueryV1(),
  endpoints: () => ({}),
});
