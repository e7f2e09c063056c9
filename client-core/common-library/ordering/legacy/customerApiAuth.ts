/*
 * Adds two sign-in mutations to the customer API, one for guests and one with username and
 * password. Both return the reply in camelCase and pass their pending result to keepSession, which
 * begins the app's session once the reply has arrived.
 */
import { customerApi } from '../../network/customerApi';
import { snakeToCamel } from '../../network/keyCase';
import { coreState, type RequestApi } from '../../network/requestTypes';
import { beginSession } from '../../store/beginSession';

export type LegacySession = { authToken: string; [member: string]: unknown };

/** Sign-in at the legacy service. */
export const customerApiAuth = customerApi.injectEndpoints({
  endpoints: (builder) => ({
    guestSignIn: builder.mutation<LegacySession, void>({
      // Uses queryFn because the body needs the channel from the state, which a plain query
      // function is not given.
      queryFn: async (_argument, api, _options, send) => {
        const data = { channel_id: coreState(api).coreConfig.authChannel };
        const reply = await send({ url: '/guest', method: 'post', data });
        return reply.error ? { error: reply.error } : { data: snakeToCamel<LegacySession>(reply.data) };
      },
      onQueryStarted: (_argument, api) => keepSession('guestSignIn', true, api),
    }),

    signInCustomer: builder.mutation<LegacySession, { username: string; password: string }>({
      query: ({ username, password }) => ({
        url: '/customer/login',
        method: 'post',
        data: { password, username },
      }),
      transformResponse: (reply) => snakeToCamel<LegacySession>(reply),
      onQueryStarted: (_credentials, api) => keepSession('signInCustomer', false, api),
    }),
  }),
});

export const { useGuestSignInMutation, useSignInCustomerMutation } = customerApiAuth;

type SignIn = { dispatch: RequestApi['dispatch']; queryFulfilled: Promise<{ data: LegacySession }> };

/**
 * Runs beside the mutation. A failed sign-in is logged and begins no session, while the caller
 * still gets the error from the mutation's own result. Without the catch, this function's promise
 * would reject with nobody handling it.
 */
async function keepSession(endpoint: string, isGuest: boolean, { dispatch, queryFulfilled }: SignIn) {
  try {
    const { data } = await queryFulfilled;
    beginSession(dispatch, { authToken: data.authToken, tokenType: 'brevaro', isGuest });
  } catch (failure) {
    console.warn(endpoint, (failure as { error?: unknown }).error);
  }
}
