import { inTime } from 'client-core';
import { AuthRequest, exchangeCodeAsync, fetchDiscoveryAsync, revokeAsync } from 'expo-auth-session';

export type SignInClient = {
  /** The identity service's address; its endpoints are found from it. */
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

/** Milliseconds for each answer of the identity service; a button, or the whole app, waits for it. */
const patience = 10_000;

/** What the error says when the customer has left the pages. */
export const pagesClosed = 'The sign-in pages were closed';

/** The authorization-code flow with PKCE; `openPages` gives the address at which the pages ended, if they did. */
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
  const tokens = await inTime(exchangeCodeAsync(exchange, discovery), patience);
  // A network's own sign-in page answers with status 200 too.
  if (!tokens.accessToken) throw new Error('The identity service gave no token');
  return {
    accessToken: tokens.accessToken,
    accessTokenExpirationDate: new Date((tokens.issuedAt + (tokens.expiresIn ?? 0)) * 1000).toISOString(),
    refreshToken: tokens.refreshToken ?? null,
  };
}

async function discover(issuer: string) {
  const discovery = await inTime(fetchDiscoveryAsync(issuer), patience);
  if (!discovery.authorizationEndpoint || !discovery.tokenEndpoint) {
    throw new Error('The identity service names no sign-in page');
  }
  return discovery;
}

/** Makes a token worthless. The client names itself in the header and in the body. */
export async function revoke({ issuer, clientId }: SignInClient, token: string): Promise<void> {
  const discovery = await inTime(fetchDiscoveryAsync(issuer), patience);
  // An app keeps no secret: the empty one asks for the Basic header.
  await inTime(revokeAsync({ clientId, clientSecret: '', token }, discovery), patience);
}
