import type { Road } from './openApp';
import { guestToken } from '../stand-in/callServices';

/** The storage key of the old app's session. The entry is removed once the session has been taken over. */
export const earlierSession = 'app:oauthCredentials';

/** Stores a session of the old app on the phone. It is valid until the given year and can't be refreshed. */
export async function rememberSession({ context, services }: Road, { isGuest = true, year = 2040 } = {}) {
  const credentials = {
    accessToken: await guestToken(services),
    refreshToken: 'unknown',
    accessTokenExpirationDate: `${year}-01-01T00:00:00.000Z`,
    isGuest,
  };
  services.forgetRequests();
  await context.addInitScript({
    content: `localStorage['${earlierSession}'] = ${JSON.stringify(JSON.stringify(credentials))}`,
  });
}
