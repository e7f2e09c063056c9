/*
 * Plays the OpenID Connect provider: it describes its endpoints, shows the sign-in page and issues
 * tokens. A member signs in through the page, which stores a one-time code and redirects to the
 * app with it; the app then trades the code for tokens by proving that it began the sign-in.
 * Guests get tokens directly, and a refresh token continues either kind of session. Pending codes
 * and revoked tokens are kept in the shared world.
 */
import { createHash, randomUUID } from 'node:crypto';
import { z } from 'zod';
import { addGuest, addMember, callerOf, findMember } from './customers';
import { signInPage } from './signInPage';
import { readToken, tokenReply } from './tokens';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import { Answer, type Call, type RouteTable } from '../http/routes';

const base = '/v1/oidc';

/**
 * The grant_type decides which of the other fields are required, so a guest needn't send a code or
 * a token.
 */
const grantSchema = z.discriminatedUnion('grant_type', [
  z.object({ grant_type: z.literal('guest'), client_id: z.string().default('') }),
  z.object({
    grant_type: z.literal('refresh_token'),
    client_id: z.string().default(''),
    refresh_token: z.string(),
  }),
  z.object({
    grant_type: z.literal('authorization_code'),
    client_id: z.string().default(''),
    code: z.string(),
    code_verifier: z.string(),
    redirect_uri: z.string(),
  }),
]);

/**
 * The password isn't trimmed, so spaces around it count. Names and phone default to empty because
 * signing in doesn't need them, only registering uses them.
 */
const signInSchema = z.object({
  email: z.string().trim(),
  password: z.string(),
  first_name: z.string().trim().default(''),
  last_name: z.string().trim().default(''),
  phone: z.string().trim().default(''),
});

export const identityRoutes: RouteTable = {
  /** The issuer's address may or may not include the service's path. */
  'GET /.well-known/openid-configuration': discovery,
  [`GET ${base}/.well-known/openid-configuration`]: discovery,

  [`POST ${base}/oauth2/token`]: ({ world, body }) => {
    const grant = expectBody(grantSchema, body);
    // Each guest grant creates a new customer. Staying the same guest takes the refresh token.
    if (grant.grant_type === 'guest') return tokenReply(world, addGuest(world).id, true);
    if (grant.grant_type === 'refresh_token') {
      const claims = readToken(world, grant.refresh_token, 'refresh');
      if (!claims) throw new Refusal(400, 'invalid_grant', 'The refresh token is expired or unknown.');
      // The new tokens are for the same customer and keep the guest mark of the old one.
      return tokenReply(world, claims.sub, claims.is_guest);
    }
    const signIn = world.signIns.get(grant.code);
    // The code is removed before it is checked, so it works once at most, and a failed attempt
    // uses it up too.
    world.signIns.delete(grant.code);
    // The app sent the hash of a secret when the sign-in began and sends the secret itself now.
    // Hashing it the same way, SHA-256 in base64url, has to give the stored challenge.
    const challenge = createHash('sha256').update(grant.code_verifier).digest('base64url');
    if (!signIn || signIn.challenge !== challenge || signIn.redirect !== grant.redirect_uri) {
      throw new Refusal(400, 'invalid_grant', 'The code is unknown, used or not yours.');
    }
    // Codes are stored only after a member has logged in or registered, hence never for a guest.
    return tokenReply(world, signIn.customerId, false);
  },

  [`POST ${base}/oauth2/revoke`]: ({ world, body }) => {
    world.revokedTokens.add(expectBody(z.object({ token: z.string() }), body).token);
    return {};
  },

  [`GET ${base}/oauth2/auth`]: (call) => {
    // Called for its refusals alone, so that a request with a wrong redirect or no challenge
    // doesn't get to see the form.
    authorization(call);
    return signInPage(call.query);
  },

  [`POST ${base}/oauth2/auth`]: (call) => {
    // The form is posted with the same query, which is checked again because each request stands
    // on its own.
    const { redirect, challenge } = authorization(call);
    const form = expectBody(signInSchema, call.body);
    // Both functions return the customer on success and a message for the page on failure, so the
    // type of the outcome tells them apart.
    const outcome = call.query.get('action') === 'register' ? register(call, form) : logIn(call, form);
    if (typeof outcome === 'string') return signInPage(call.query, outcome, form.email);
    const code = randomUUID();
    // Ties the code to the challenge and the redirect address, both of which the token request has
    // to match.
    call.world.signIns.set(code, { customerId: outcome.id, challenge, redirect });
    const target = new URL(redirect);
    // Setting the parameters through URL keeps a query that the redirect address already has.
    target.searchParams.set('code', code);
    target.searchParams.set('state', call.query.get('state') ?? '');
    // Status 303 makes the browser follow with a GET, so the password form isn't posted to the
    // app's address.
    return new Answer('', { location: target.toString() }, 303);
  },

  'POST /bvdapi/v1/korvu-guest': registerGuest,
  /** The path that the app uses if the service's address isn't configured. */
  'POST /korvu-guest': registerGuest,
};

/** Registers a guest of the identity service with the brand. */
function registerGuest(call: Call) {
  // The result isn't needed: the call refuses a bad token, and creates the record of a guest who
  // isn't known yet.
  callerOf(call);
  return {};
}

type SignInForm = z.infer<typeof signInSchema>;

function logIn({ world }: Call, { email, password }: SignInForm) {
  const member = findMember(world, { email });
  // An unknown address and a wrong password give the same message. Without a member the left side
  // is undefined, which can't equal the submitted string.
  return member?.password === password ? member : 'The email address or the password is not right.';
}

function register({ world }: Call, { email, password, first_name, last_name, phone }: SignInForm) {
  if (!email.includes('@') || !password) return 'Please enter an email address and a password.';
  // The lookup ignores upper and lower case, so the same address in other letters counts as taken.
  if (findMember(world, { email })) return 'There is an account with this email address already.';
  return addMember(world, { email, password, firstName: first_name, lastName: last_name, phone });
}

/** Codes are sent only to the app, either at its own link scheme or at a page on this machine. */
function authorization({ query }: Call) {
  const redirect = query.get('redirect_uri') ?? '';
  const challenge = query.get('code_challenge') ?? '';
  // Parsing is tested first because the URL constructor throws on an invalid address, and this
  // should end in the refusal below.
  const target = URL.canParse(redirect) ? new URL(redirect) : undefined;
  // Compares the parsed host name as a whole, so an address that merely contains "localhost"
  // somewhere doesn't pass.
  const isOurs =
    target?.protocol === 'brevaro:' || ['localhost', '127.0.0.1'].includes(target?.hostname ?? '');
  if (!isOurs) throw new Refusal(400, 'invalid_request', 'The redirect address is not the app’s.');
  // The token route compares SHA-256 hashes only, so a challenge of another method could never be
  // met.
  if (!challenge || query.get('code_challenge_method') !== 'S256') {
    throw new Refusal(400, 'invalid_request', 'The sign-in needs a code challenge of method S256.');
  }
  return { redirect, challenge };
}

/**
 * The addresses are built from the origin of the request, so they hold under whichever host the
 * app reached the service by.
 */
function discovery({ origin }: Call) {
  return {
    issuer: `${origin}${base}`,
    authorization_endpoint: `${origin}${base}/oauth2/auth`,
    token_endpoint: `${origin}${base}/oauth2/token`,
    revocation_endpoint: `${origin}${base}/oauth2/revoke`,
    response_types_supported: ['code'],
    code_challenge_methods_supported: ['S256'],
  };
}
