import { opaqueText } from '../opaqueText';

/** Made-up test values in the form of the identity service's reply to a customer's sign-in. */
export function customerTokens(environment: string) {
  return {
    access_token: webToken(`${environment} access`, 900),
    expires_in: 1800,
    id_token: webToken(`${environment} identity`, 786),
    refresh_token: opaqueText(`${environment} refresh`, 43),
    scope:
      'offline openid commerce/customer:write:own commerce/customer:delete:own ' +
      'commerce/payment-customer:read:own commerce/payment-customer:create:own',
    token_type: 'Bearer',
  };
}

export function webToken(seed: string, length: number): string {
  const [header, signature] = [opaqueText(`${seed} header`, 86), opaqueText(`${seed} signature`, 342)];
  return [header, opaqueText(seed, length - header.length - signature.length - 2), signature].join('.');
}
