import type { LoyaltyPoints, LoyaltyReward } from '../../model/customer';
import { loyaltyApi } from '../../network/loyaltyApi';
import { orFail, soundList, soundReply } from '../../network/soundReply';

export const loyaltyApiAccount = loyaltyApi.injectEndpoints({
  endpoints: (builder) => ({
    getPoints: builder.query<LoyaltyPoints, void>({
      query: () => ({ url: '/account/points', method: 'get' }),
      transformResponse: (reply) => orFail(soundReply(reply, 'points')),
    }),

    getRewards: builder.query<LoyaltyReward[], void>({
      query: () => ({ url: '/account/rewards', method: 'get' }),
      transformResponse: (reply) => orFail(soundList(reply, 'reward')),
    }),
  }),
});

export const { useGetPointsQuery, useGetRewardsQuery } = loyaltyApiAccount;
