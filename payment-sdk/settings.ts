/*
 * What the build says about the payment service. Every name is written out in full, since the bundler puts the values in
 * place of the names.
 */

/** Scheme and host of each environment's service; an unset one makes the address relative to the page. */
const hosts: Partial<Record<string, string>> = {
  DEV: process.env.EXPO_PUBLIC_PAYMENT_DEV_HOST,
  QA: process.env.EXPO_PUBLIC_PAYMENT_QA_HOST,
  PRODUCTION: process.env.EXPO_PUBLIC_PAYMENT_PRODUCTION_HOST,
};

export const settings = {
  /** Where card pages run when the app doesn't say. */
  pageOrigin: process.env.EXPO_PUBLIC_PAYMENT_PAGE_ORIGIN || 'http://localhost:8081',
};

export function paymentEndpoint(environment: string, orgId: string): string {
  const name = environment.toUpperCase();
  const host = name in hosts ? hosts[name] : process.env.EXPO_PUBLIC_PAYMENT_STAGING_HOST;
  return `${host ?? ''}/${orgId}/storefront/graphql`;
}
