import { onEitherBackEnd } from './customerRequest';
import type { PastOrder } from '../../model/customer';
import { customerApi } from '../../network/customerApi';
import { snakeToCamel } from '../../network/keyCase';
import { soundList } from '../../network/soundReply';

export const customerApiOrder = customerApi.injectEndpoints({
  endpoints: (builder) => ({
    /** The legacy service sends the last `limit` orders. The commerce platform always sends all of them. */
    orders: builder.query<PastOrder[], number | void>({
      queryFn: onEitherBackEnd(
        (_limit: number | void) => ({ url: '/orders', method: 'get' }),
        (reply) => soundList(reply, 'order'),
        (limit) => ({ url: '/orders', method: 'get', params: { limit: limit || 10 } }),
      ),
    }),

    loyaltyOrders: builder.query<unknown, void>({
      query: () => ({ url: '/customer/loyalty/order', method: 'get' }),
      transformResponse: (reply) => snakeToCamel(reply),
    }),

    getLoyaltyOrder: builder.query<unknown, string>({
      query: (orderId) => ({
        url: `/customer/loyalty/order/${encodeURIComponent(orderId)}`,
        method: 'get',
      }),
      transformResponse: (reply) => snakeToCamel(reply),
    }),
  }),
});

export const { useGetLoyaltyOrderQuery, useLoyaltyOrdersQuery, useOrdersQuery } = customerApiOrder;
