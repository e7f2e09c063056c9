import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryContentGateway } from './restBaseQueries';

export const menuApiContentGateway = createApi({
  reducerPath: 'rtkq/contentGateway',
  baseQuery: axiosBaseQueryContentGateway(),
  tagTypes: ['Menu'],
  endpoints: () => ({}),
});
