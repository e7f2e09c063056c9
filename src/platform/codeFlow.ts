import { inTime } from 'client-core';
import { AuthRequest, exchangeCodeAsync, fetchDiscoveryAsync, revokeAsync } from 'expo-auth-session';

export type SignInClient = {
  /** The identity service's address, from which its endpoints are discovered. */
  issuer: string;
  clientId: string;
  redirectUrl: string;
  scopes: string[];
};

export type SignInResult = {
  accessToken: string;
  /** ISO 8601. */
  accessTokenExpirationDate: string;
  refreshToken: string | null;
};

/** The error's message when the customer closes the pages. */
export const pagesClosed = 'The sign-in pages were closed';

/**
 * The authorization-code flow with PKCE. `openPages` returns the address at which the pages ended, or nothing when they
 * were closed.
 */
export async function codeFlow(
  { issuer, clientId, redirectUrl, scopes }: SignInClient,
  action: string,
  openPages: (address: string) => Promise<string | undefined>,
): Promise<SignInResult> {
  const discovery = await discover(issuer);
  const request = new AuthRequest({
    clientId,
    redirectUri: redirectUrl,
    scopes,
    usePKCE: true,
    extraParams: { action },
  });

  const returned = await openPages(await request.makeAuthUrlAsync(discovery));
  if (!returned) throw new Error(pagesClosed);
  const answer = request.parseReturnUrl(returned);
  if (answer.type !== 'success') {
    throw new Error(
      answer.type === 'error' && answer.error ? answer.error.message : 'The sign-in was refused',
    );
  }

  const exchange = {
    clientId,
    redirectUri: redirectUrl,
    code: answer.params.code ?? '',
    extraParams: { code_verifier: request.codeVerifier ?? '' },
  };
  const tokens = await inTime(exchangeCodeAsync(exchange, discovery));
  // The sign-in page of a public Wi-Fi also replies with status 200.
  if (!tokens.accessToken) throw new Error('The identity service gave no token');
  return {
    accessToken: tokens.accessToken,
    accessTokenExpirationDate: new Date((tokens.issuedAt + (tokens.expiresIn ?? 0)) * 1000).toISOString(),
    refreshToken: tokens.refreshToken ?? null,
  };
}

async function discover(issuer: string) {
  const discovery = await inTime(fetchDiscoveryAsync(issuer));
  if (!discovery.authorizationEndpoint || !discovery.tokenEndpoint) {
    throw new Error('The identity service names no sign-in page');
  }
  return discovery;
}

/** Revokes a token. The client id is sent in the header and in the body. */
export async function revoke({ issuer, clientId }: SignInClient, token: string): Promise<void> {
  const discovery = await inTime(fetchDiscoveryAsync(issuer));
  // An app has no client secret; the empty one makes the library send the Basic header.
  await inTime(revokeAsync({ clientId, clientSecret: '', token }, discovery));
}
