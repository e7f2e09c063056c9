/*
 * The build's settings for the services: hosts, keys and the error log. Each variable is written out in full, because
 * the bundler replaces it with its value. The values are read at each use, so that tests can change them.
 */

/** Access keys of one environment's services; `channels` holds those that differ by auth channel. */
export type ServiceKeys = {
  contentGateway?: string;
  customerGateway?: string;
  loyaltyGateway?: string;
  ordering?: string;
  menu?: string;
  edge?: string;
  channels?: Record<string, string>;
};

/** An unset host makes addresses relative to the page, for a browser that gets app and services from one origin. */
export const hostSettings = {
  development: () => process.env.EXPO_PUBLIC_CORE_DEVELOPMENT_HOST ?? '',
  staging: () => process.env.EXPO_PUBLIC_CORE_STAGING_HOST ?? '',
  production: () => process.env.EXPO_PUBLIC_CORE_PRODUCTION_HOST ?? '',
  stagingIdentity: () => process.env.EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST ?? '',
  productionIdentity: () => process.env.EXPO_PUBLIC_CORE_PRODUCTION_IDENTITY_HOST ?? '',
  assets: () => process.env.EXPO_PUBLIC_CORE_ASSETS_HOST ?? '',
  proxy: () => process.env.EXPO_PUBLIC_CORE_PROXY_HOST || 'http://localhost:3000',
};

export const keySettings = {
  /** Also used for development, except for the menu service. */
  staging: () =>
    record<ServiceKeys>('EXPO_PUBLIC_CORE_STAGING_KEYS', process.env.EXPO_PUBLIC_CORE_STAGING_KEYS),
  production: () =>
    record<ServiceKeys>('EXPO_PUBLIC_CORE_PRODUCTION_KEYS', process.env.EXPO_PUBLIC_CORE_PRODUCTION_KEYS),
  developmentMenu: () => process.env.EXPO_PUBLIC_CORE_DEVELOPMENT_MENU_KEY ?? '',
  /** By auth channel. They are the same in all environments. */
  channels: () =>
    record<Record<string, string>>(
      'EXPO_PUBLIC_CORE_CHANNEL_KEYS',
      process.env.EXPO_PUBLIC_CORE_CHANNEL_KEYS,
    ),
};

export const errorLogSettings = {
  url: () => process.env.EXPO_PUBLIC_CORE_ERROR_LOG_URL ?? '',
  key: () => process.env.EXPO_PUBLIC_CORE_ERROR_LOG_KEY ?? '',
};

function record<Value extends object>(name: string, text: string | undefined): Partial<Value> {
  if (!text) return {};
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {
    // The parser's own message would quote the keys.
  }
  if (typeof value !== 'object' || value === null) throw new Error(`${name} must hold a JSON record.`);
  return value as Partial<Value>;
}
