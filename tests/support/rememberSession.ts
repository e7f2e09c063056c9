import type { Road } from './openApp';
import { guestToken } from '../stand-in/callServices';

/** Where the earlier app kept its session; the entry goes when it has been taken over. */
export const earlierSession = 'app:oauthCredentials';

/** Leaves a session of the earlier app on the phone. It runs until the given year, and can't be refreshed. */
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
