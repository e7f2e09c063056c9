import { nothing, onEitherBackEnd } from './customerRequest';
import type { PromotionSubscription } from '../../model/customer';
import { customerApi } from '../../network/customerApi';
import { camelToSnake, snakeToCamel } from '../../network/keyCase';

/** The customer's subscriptions to marketing, and to programs of the legacy service. */
export const customerApiPromotion = customerApi.injectEndpoints({
  endpoints: (builder) => ({
    promotions: builder.query<unknown, void>({
      query: () => ({ url: '/customer/promotions', method: 'get' }),
      transformResponse: (reply) => snakeToCamel(reply),
      providesTags: ['Promotions'],
    }),

    addPromotion: builder.mutation<null, PromotionSubscription>({
      queryFn: onEitherBackEnd(
        (subscription: PromotionSubscription) => ({
          url: '/customer/promotions',
          method: 'post',
          data: camelToSnake(subscription),
        }),
        nothing,
      ),
      invalidatesTags: ['Customer', 'Promotions'],
    }),

    deletePromotion: builder.mutation<unknown, string>({
      query: (id) => ({ url: `/customer/promotions/${encodeURIComponent(id)}`, method: 'delete' }),
      invalidatesTags: ['Customer', 'Promotions'],
    }),

    addProgram: builder.mutation<unknown, object>({
      query: (program) => ({ url: '/customer/programs', method: 'post', data: camelToSnake(program) }),
    }),

    deleteProgram: builder.mutation<unknown, string>({
      query: (id) => ({ url: `/customer/programs/${encodeURIComponent(id)}`, method: 'delete' }),
    }),
  }),
});

export const {
  useAddProgramMutation,
  useAddPromotionMutation,
  useDeleteProgramMutation,
  useDeletePromotionMutation,
  usePromotionsQuery,
} = customerApiPromotion;
