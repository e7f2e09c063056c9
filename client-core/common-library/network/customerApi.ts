import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV1 } from './restBaseQueries';

export const customerApi = createApi({
  reducerPath: 'rtkq/customer',
  baseQuery: axiosBaseQueryV1(),
  tagTypes: ['Addresses', 'Customer', 'Favorites', 'Loyalty', 'Promotions'],
  endpoints: () => ({}),
});
