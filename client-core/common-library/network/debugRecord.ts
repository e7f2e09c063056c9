import type { AxiosRequestConfig } from 'axios';

const mask = '***';

/** Headers, parameters and body fields that must never be logged, in lower case and without "-" and "_". */
const secretNames = new Set([
  'accesstoken',
  'akaatornr',
  'apikey',
  'authorization',
  'authtoken',
  'cardnumber',
  'ccnumber',
  'currentpassword',
  'cvv',
  'key',
  'localization',
  'loyaltytoken',
  'newpassword',
  'number',
  'oldpassword',
  'password',
  'passwordconfirmation',
  'paymenttoken',
  'pin',
  'refreshtoken',
  'securitycode',
  'token',
]);

/** Writes an outgoing request to the console, for debug mode. */
export function writeDebugRecord({ method, url, params, headers, data }: AxiosRequestConfig) {
  // eslint-disable-next-line no-console
  console.log('client-core request', {
    method,
    url: url?.replace(/([?&](?:api)?key=)[^&]*/gi, `$1${mask}`),
    params: masked(params),
    headers: masked(headers),
    data: typeof data === 'string' ? data.replace(/(refresh_token=)[^&]*/, `$1${mask}`) : masked(data),
  });
}

function masked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(masked);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, isSecret(name) && member ? mask : masked(member)]),
  );
}

const isSecret = (name: string) => secretNames.has(name.replace(/[-_]/g, '').toLowerCase());
