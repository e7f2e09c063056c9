import { defaultClientId, korvuApiAuth } from './korvuApiAuth';
import type { RequestApi } from './requestTypes';
import { currentSession } from './session';
import { CustomerActions } from '../store/customerSlice';

type Refresh = { api: Pick<RequestApi, 'dispatch'>; clientId?: string; refreshToken: string };

/** Refreshes the session after a 401. Gives the new access token, or nothing when there is none to go on with. */
export async function newAuthTokenAfterTokenRefresh({
  api,
  clientId = defaultClientId,
  refreshToken,
}: Refresh) {
  const session = currentSession();
  try {
    const grant = korvuApiAuth.endpoints.korvuRefreshToken.initiate(
      { clientId, refreshToken },
      { track: false },
    );
    const { data } = await api.dispatch(grant);
    if (!data || session.aborted) return undefined;
    api.dispatch(
      CustomerActions.setAuthToken({
        authToken: data.accessToken,
        refreshToken: data.refreshToken,
        expiresIn: data.expiresIn,
        tokenType: 'korvu',
      }),
    );
    return data.accessToken;
  } catch {
    return undefined;
  }
}
