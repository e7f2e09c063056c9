import { korvuApi } from './korvuApi';
import { changeSession, currentSession } from './session';
import { snakeToCamel } from './snakeToCamel';
import { CustomerActions } from '../store/customerSlice';

/** The token endpoint's reply to both grants. */
export type GuestAuthResponse = {
  accessToken: string;
  refreshToken: string;
  /** Seconds. */
  expiresIn: number;
  isGuest?: boolean;
  /** "Bearer"; not the session's own token type. */
  tokenType?: string;
  scope?: string;
};

export const defaultClientId = 'bv_us_web';

/** Sign-in as a guest, and the refresh of a session, at the parent company's identity service. */
export const korvuApiAuth = korvuApi.injectEndpoints({
  endpoints: (builder) => ({
    korvuGuestSignIn: builder.mutation<GuestAuthResponse, string | void>({
      query: (clientId) => ({
        method: 'post',
        data: { client_id: clientId ?? defaultClientId, grant_type: 'guest' },
      }),
      transformResponse: (reply) => snakeToCamel<GuestAuthResponse>(reply),
      async onQueryStarted(_clientId, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          changeSession();
          dispatch(CustomerActions.setAuthToken(korvuSession(data)));
          dispatch(CustomerActions.setIsGuest(true));
        } catch (failure) {
          console.warn('korvuGuestSignIn', (failure as { error?: unknown }).error);
        }
      },
    }),
    korvuRefreshToken: builder.mutation<GuestAuthResponse, { clientId: string; refreshToken: string }>({
      query: ({ clientId, refreshToken }) => ({
        method: 'post',
        data: { client_id: clientId, grant_type: 'refresh_token', refresh_token: refreshToken },
      }),
      transformResponse: (reply) => snakeToCamel<GuestAuthResponse>(reply),
      async onQueryStarted(_grant, { dispatch, queryFulfilled }) {
        const session = currentSession();
        try {
          const { data } = await queryFulfilled;
          // A customer who has signed out or in meanwhile stays so.
          if (!session.aborted) dispatch(CustomerActions.setAuthToken(korvuSession(data)));
        } catch {
          // The caller gets the error; the session stays as it was.
        }
      },
    }),
  }),
});

export const { useKorvuGuestSignInMutation, useKorvuRefreshTokenMutation } = korvuApiAuth;

const korvuSession = ({ accessToken, expiresIn, isGuest, refreshToken }: GuestAuthResponse) =>
  ({ authToken: accessToken, expiresIn, isGuest, refreshToken, tokenType: 'korvu' }) as const;
