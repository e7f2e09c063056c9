/*
 * Issues and checks signed tokens in the JWT format. `tokenReply` creates an access and a refresh
 * token, and `readToken` accepts one only if signature, revocation list, use and expiry all allow
 * it. Apart from the revocations no token is stored: whatever a check needs is in the token
 * itself.
 */
import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';
import type { World } from '../world';

/**
 * `iat` and `exp` are in seconds, unlike the milliseconds of `getTime`.
 */
type Claims = { sub: string; is_guest: boolean; use: 'access' | 'refresh'; iat: number; exp: number };

const accessSeconds = { guest: 3600, customer: 1800 };

/** A fixed key keeps sessions valid across restarts, so that developers stay signed in while they change the code. */
const signingKey = 'stand-in services';

export function tokenReply(world: World, customerId: string, isGuest: boolean) {
  const expiresIn = isGuest ? accessSeconds.guest : accessSeconds.customer;
  return {
    access_token: signToken(world, customerId, isGuest, 'access', expiresIn),
    refresh_token: signToken(world, customerId, isGuest, 'refresh', 90 * 86400),
    expires_in: expiresIn,
    is_guest: isGuest,
    scope: isGuest ? 'commerce/cart:crud:own commerce/customer:read:own' : 'openid offline',
    token_type: 'Bearer',
  };
}

/** The claims of a token, if it is valid for the given use and neither expired nor revoked. */
export function readToken(world: World, token: string, use: Claims['use']): Claims | undefined {
  const [header = '', payload = '', signature = ''] = token.split('.');
  // The signature is computed anew over the first two parts. `timingSafeEqual` throws on different
  // lengths, so the lengths must be compared first.
  const own = Buffer.from(sign(`${header}.${payload}`));
  const sent = Buffer.from(signature);
  if (own.length !== sent.length || !timingSafeEqual(own, sent) || world.revokedTokens.has(token))
    return undefined;
  // Parsed only after the signature matched, so malformed text from a caller doesn't reach
  // `JSON.parse`.
  const claims = JSON.parse(Buffer.from(payload, 'base64url').toString()) as Claims;
  // `use` keeps a refresh token from serving as an access token. A token is already invalid in the
  // second of its `exp`.
  return claims.use === use && claims.exp * 1000 > world.now().getTime() ? claims : undefined;
}

function signToken(world: World, sub: string, isGuest: boolean, use: Claims['use'], seconds: number) {
  const issued = Math.floor(world.now().getTime() / 1000);
  // A guest's access token issued at second 1000 expires at 4600. The random `jti` makes tokens of
  // the same second differ, so revoking one doesn't revoke another.
  const claims = { sub, is_guest: isGuest, use, iat: issued, exp: issued + seconds, jti: randomUUID() };
  const unsigned = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${unsigned}.${sign(unsigned)}`;
}

/**
 * The base64url alphabet has no dot, so `readToken` can split a token at its dots.
 */
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', signingKey).update(text).digest('base64url');
