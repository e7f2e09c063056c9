import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryLoyaltyGateway } from './restBaseQueries';

export const loyaltyApi = createApi({
  reducerPath: 'rtkq/loyalty',
  baseQuery: axiosBaseQueryLoyaltyGateway(),
  endpoints: () => ({}),
});
