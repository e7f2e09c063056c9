/*
 * The build's settings for the payment service. The variables' names must be written in full, since the bundler
 * replaces them with their values.
 */

/** Scheme and host of each environment's service; an unset one makes the address relative to the page. */
const hosts: Partial<Record<string, string>> = {
  DEV: process.env.EXPO_PUBLIC_PAYMENT_DEV_HOST,
  QA: process.env.EXPO_PUBLIC_PAYMENT_QA_HOST,
  PRODUCTION: process.env.EXPO_PUBLIC_PAYMENT_PRODUCTION_HOST,
};

export const settings = {
  /** The address of card pages if the app doesn't set one. */
  pageOrigin: process.env.EXPO_PUBLIC_PAYMENT_PAGE_ORIGIN || 'http://localhost:8081',
};

export function paymentEndpoint(environment: string, orgId: string): string {
  const name = environment.toUpperCase();
  const host = name in hosts ? hosts[name] : process.env.EXPO_PUBLIC_PAYMENT_STAGING_HOST;
  return `${host ?? ''}/${orgId}/storefront/graphql`;
}
