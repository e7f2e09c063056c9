import { onEitherBackEnd } from './customerRequest';
import type { Customer, CustomerLookup, CustomerLookupReply, LoyaltySummary } from '../../model/customer';
import { customerApi } from '../../network/customerApi';
import { camelToSnake, snakeToCamel } from '../../network/keyCase';
import { soundReply } from '../../network/soundReply';

/** The customer's profile, and related data that only the legacy service has. */
export const customerApiAccount = customerApi.injectEndpoints({
  endpoints: (builder) => ({
    customerInfo: builder.query<Customer, void>({
      queryFn: onEitherBackEnd(
        () => ({ url: '/customer', method: 'get' }),
        (reply) => soundReply(reply, 'customer'),
      ),
      providesTags: ['Customer'],
    }),

    /** Checks whether somebody has an account with this email address or phone number. */
    customerLookup: builder.mutation<CustomerLookupReply, CustomerLookup>({
      queryFn: onEitherBackEnd(
        (data: CustomerLookup) => ({ url: '/customer/lookup', method: 'post', data }),
        snakeToCamel<{ customerExists: boolean }>,
      ),
    }),

    updateCustomerInfo: builder.mutation<Customer, Partial<Customer>>({
      queryFn: onEitherBackEnd(
        (profile: Partial<Customer>) => ({ url: '/customer', method: 'put', data: camelToSnake(profile) }),
        snakeToCamel<Customer>,
      ),
      // Not after a failure, so that the form keeps what the customer typed.
      invalidatesTags: (_profile, error) => (error ? [] : ['Customer']),
    }),

    createAccount: builder.mutation<unknown, object>({
      query: (account) => ({ url: '/customer', method: 'post', data: camelToSnake(account) }),
      transformResponse: (reply) => snakeToCamel(reply),
    }),

    passwordReset: builder.mutation<unknown, object>({
      query: (data) => ({ url: '/password/reset', method: 'post', data }),
    }),

    loyaltyInfo: builder.query<LoyaltySummary, void>({
      query: () => ({ url: '/customer/loyalty', method: 'get' }),
      transformResponse: loyaltySummary,
      providesTags: ['Loyalty'],
    }),

    redeemCoupon: builder.mutation<unknown, string>({
      query: (key) => ({ url: '/customer/coupon', method: 'post', data: { key } }),
      transformResponse: (reply) => snakeToCamel(reply),
      invalidatesTags: (_reply, error) => (error ? [] : ['Loyalty']),
    }),

    deleteCoupon: builder.mutation<unknown, string>({
      query: (key) => ({ url: `/customer/coupon/${encodeURIComponent(key)}`, method: 'delete' }),
      transformResponse: (reply) => snakeToCamel(reply),
      invalidatesTags: (_reply, error) => (error ? [] : ['Loyalty']),
    }),

    deletePayment: builder.mutation<unknown, SavedPayment>({
      query: (payment) => ({
        url: `/customer/payments/${encodeURIComponent(payment.paymentId)}/${encodeURIComponent(payment.type)}`,
        method: 'delete',
        data: camelToSnake(payment),
      }),
    }),
  }),
});

export const {
  useCreateAccountMutation,
  useCustomerInfoQuery,
  useCustomerLookupMutation,
  useDeleteCouponMutation,
  useDeletePaymentMutation,
  useLoyaltyInfoQuery,
  usePasswordResetMutation,
  useRedeemCouponMutation,
  useUpdateCustomerInfoMutation,
} = customerApiAccount;

type SavedPayment = { paymentId: string; type: string; [member: string]: unknown };

type LoyaltyReply = { rewards: { thumbImage?: string; [member: string]: unknown }[] };

function loyaltySummary(reply: unknown): LoyaltySummary {
  const { rewards } = reply as LoyaltyReply;
  const summary = snakeToCamel<Partial<LoyaltySummary>>(reply);
  return {
    ...summary,
    coupons: summary.coupons ?? [],
    lockedPoints: summary.lockedPoints ?? 0,
    pendingPoints: summary.pendingPoints ?? 0,
    rewards: rewards.map(({ thumbImage, ...reward }) => ({ ...reward, image: thumbImage })),
  };
}
