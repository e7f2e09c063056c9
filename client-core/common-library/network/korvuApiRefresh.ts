import { korvuApi } from './korvuApi';
import { orFail, soundReply } from './soundReply';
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

export const korvuApiRefresh = korvuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** Renews the session. Call it through `renewSession`, because most services accept a refresh token only once. */
    korvuRefreshToken: builder.mutation<GuestAuthResponse, { clientId: string; refreshToken: string }>({
      query: ({ clientId, refreshToken }) => ({
        method: 'post',
        data: { client_id: clientId, grant_type: 'refresh_token', refresh_token: refreshToken },
      }),
      transformResponse: (reply) => orFail(soundReply(reply, 'tokens')),
      async onQueryStarted({ refreshToken }, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          // If the reply has no refresh token, the current one stays valid.
          dispatch(
            CustomerActions.setAuthToken(
              korvuSession({ ...data, refreshToken: data.refreshToken || refreshToken }),
            ),
          );
        } catch {
          // The caller gets the error; the session stays as it was.
        }
      },
    }),
  }),
});

export const korvuSession = ({ accessToken, expiresIn, isGuest, refreshToken }: GuestAuthResponse) =>
  ({ authToken: accessToken, expiresIn, isGuest, refreshToken, tokenType: 'korvu' }) as const;
