import type { LoyaltyPoints, LoyaltyReward } from '../../model/customer';
import { loyaltyApi } from '../../network/loyaltyApi';
import { snakeToCamel } from '../../network/snakeToCamel';

export const loyaltyApiAccount = loyaltyApi.injectEndpoints({
  endpoints: (builder) => ({
    getPoints: builder.query<LoyaltyPoints, void>({
      query: () => ({ url: '/account/points', method: 'get' }),
      transformResponse: (reply) => snakeToCamel<LoyaltyPoints>(reply),
    }),

    getRewards: builder.query<LoyaltyReward[], void>({
      query: () => ({ url: '/account/rewards', method: 'get' }),
      transformResponse: (reply) => snakeToCamel<LoyaltyReward[]>(reply),
    }),
  }),
});

export const { useGetPointsQuery, useGetRewardsQuery } = loyaltyApiAccount;
