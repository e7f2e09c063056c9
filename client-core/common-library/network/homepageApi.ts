import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosGraphQLQuery } from './axiosGraphQLQuery';

export const homepageApi = createApi({
  reducerPath: 'rtkq/homepage',
  baseQuery: axiosGraphQLQuery(),
  tagTypes: ['Homepage'],
  endpoints: () => ({}),
});
