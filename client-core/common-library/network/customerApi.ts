import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryV1 } from './restBaseQueries';
import { inSession } from './session';

export const customerApi = createApi({
  reducerPath: 'rtkq/customer',
  baseQuery: inSession(axiosBaseQueryV1()),
  tagTypes: ['Addresses', 'Customer', 'Favorites', 'Loyalty', 'Promotions'],
  endpoints: () => ({}),
});
