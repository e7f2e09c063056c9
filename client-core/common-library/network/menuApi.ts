import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosGraphQLQuery } from './axiosGraphQLQuery';

export const menuApi = createApi({
  reducerPath: 'rtkq/menu',
  baseQuery: axiosGraphQLQuery(),
  tagTypes: ['Menu'],
  endpoints: () => ({}),
});
