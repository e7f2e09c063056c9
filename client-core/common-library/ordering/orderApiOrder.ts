import type { GiftCardBalance, GiftCardBalanceRequest, OrderStatusResponse } from '../model/order';
import { orderApi } from '../network/orderApi';
import { coreState } from '../network/requestTypes';
import { orFail, soundReply } from '../network/soundReply';

/** Requests that only the legacy ordering service can answer, whichever service took the order. */
export const orderApiOrder = orderApi.injectEndpoints({
  endpoints: (builder) => ({
    checkBvGiftCardBalance: builder.mutation<GiftCardBalance, GiftCardBalanceRequest>({
      query: (card) => ({ url: '/giftcard/balance', method: 'post', data: card }),
      transformResponse: (reply) => orFail(soundReply(reply, 'giftCardBalance')),
    }),

    /** Without an id, the status of the last order placed. */
    orderStatus: builder.query<OrderStatusResponse, string | void>({
      queryFn: async (orderId, api, _options, send) => {
        const id = orderId || coreState(api).order.orderId || '';
        const { data, error } = await send({ url: `${orderPath(id)}/status`, method: 'get' });
        if (error) return { error };
        const status = soundReply(data, 'orderStatus');
        return status ? { data: status } : { error: 'The order has no status.' };
      },
    }),

    curbsideCheckin: builder.query<unknown, string>({
      query: (orderId) => ({ url: `${orderPath(orderId)}/checkin`, method: 'get' }),
    }),

    removePayment: builder.mutation<unknown, void>({
      query: () => ({ url: '/orders/payments/remove', method: 'post' }),
    }),
  }),
});

export const {
  useCheckBvGiftCardBalanceMutation,
  useCurbsideCheckinQuery,
  useOrderStatusQuery,
  useRemovePaymentMutation,
} = orderApiOrder;

function orderPath(orderId: string): string {
  return `/orders/${encodeURIComponent(orderId)}`;
}
