import { korvuApiRefresh, korvuSession, type GuestAuthResponse } from './korvuApiRefresh';
import { orFail, soundReply } from './soundReply';
import { beginSession } from '../store/beginSession';

export type { GuestAuthResponse };

/** Sign-in as a guest, and the refresh of a session, at the parent company's identity service. */
export const korvuApiAuth = korvuApiRefresh.injectEndpoints({
  endpoints: (builder) => ({
    korvuGuestSignIn: builder.mutation<GuestAuthResponse, string | void>({
      query: (clientId) => ({
        method: 'post',
        data: { client_id: clientId ?? 'bv_us_web', grant_type: 'guest' },
      }),
      transformResponse: (reply) => orFail(soundReply(reply, 'tokens')),
      async onQueryStarted(_clientId, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          // The reply may not say that the customer is a guest.
          beginSession(dispatch, { ...korvuSession(data), isGuest: true });
        } catch (failure) {
          console.warn('korvuGuestSignIn', (failure as { error?: unknown }).error);
        }
      },
    }),
  }),
});

export const { useKorvuGuestSignInMutation, useKorvuRefreshTokenMutation } = korvuApiAuth;
