import { buildKeys } from '#/platform/settings';
import type { SignInClient } from '#/platform/signInPages';

/** The app's configuration at the identity service. */
export const korvuAuthConfig: SignInClient = {
  issuer: buildKeys.KORVU_AUTH_URL,
  clientId: buildKeys.KORVU_CLIENT_ID,
  redirectUrl: buildKeys.KORVU_AUTH_REDIRECT,
  scopes: ['openid', 'offline'],
};
