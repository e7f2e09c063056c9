import { opaqueText } from '../opaqueText';

/** Made-up test values in the format of the identity service's reply when a customer signs in. */
export function customerTokens(environment: string) {
  const customer = { iss: environment, sub: '40915327708264139955201837' };
  return {
    access_token: webToken({ ...customer, is_guest: false }, 900),
    expires_in: 1800,
    id_token: webToken(customer, 786),
    refresh_token: opaqueText(`${environment} refresh`, 43),
    scope:
      'offline openid commerce/customer:write:own commerce/customer:delete:own ' +
      'commerce/payment-customer:read:own commerce/payment-customer:create:own',
    token_type: 'Bearer',
  };
}

/** A token with readable claims and a made-up signature. */
export function webToken(claims: Record<string, unknown>, length: number): string {
  const unsigned = [{ alg: 'RS256', typ: 'JWT' }, claims].map(encode).join('.');
  return `${unsigned}.${opaqueText(unsigned, length - unsigned.length - 1)}`;
}

function encode(part: object): string {
  return btoa(JSON.stringify(part)).replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
}
