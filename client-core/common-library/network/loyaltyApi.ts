import { createApi } from '@reduxjs/toolkit/query/react';
import { axiosBaseQueryLoyaltyGateway } from './restBaseQueries';
import { inSession } from './session';

export const loyaltyApi = createApi({
  reducerPath: 'rtkq/loyalty',
  baseQuery: inSession(axiosBaseQueryLoyaltyGateway()),
  endpoints: () => ({}),
});
