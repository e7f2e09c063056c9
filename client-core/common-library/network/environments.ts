import { hostSettings, keySettings, type ServiceKeys } from './settings';

export type EnvironmentName = 'development' | 'staging' | 'production' | 'proxyStaging' | 'proxyProduction';

const authChannels = [
  'Brevaro',
  'Brevaro-Kestra',
  'iOS',
  'Android',
  'VellVellWin',
  'alexa',
  'google-assistant',
  'synack',
  'WEB2',
] as const;
export type AuthChannel = (typeof authChannels)[number];

export type ChannelKeys = { keyV1: string; keyV2: string; keyV3: string };

export type Environment = {
  baseUrlContentGateway: string;
  baseUrlCustomerGateway: string;
  baseUrlLoyaltyGateway: string;
  baseUrlV1: string;
  baseUrlV2: string;
  /** The ordering gateway: carts, orders, stores and payments. */
  baseUrlV3: string;
  configBaseUrl: string;
  menuUrl: string;
  payUrl: string;
  korvuAuthUrl: string;
  contentGatewayKey: string;
  customerGatewayKey: string;
  loyaltyGatewayKey: string;
  menuKey: string;
} & Record<AuthChannel, ChannelKeys>;

/** Addresses and keys of every service, by environment. */
export const Environments: Readonly<Record<EnvironmentName, Environment>> = {
  /** Has its own hosts for content and the legacy services, and otherwise uses staging's. */
  get development() {
    const own = hostSettings.development();
    return environment(
      { content: own, legacy: own, gateways: hostSettings.staging() },
      { identity: hostSettings.stagingIdentity(), assets: hostSettings.assets() },
      { ...keySettings.staging(), menu: keySettings.developmentMenu() },
    );
  },
  get staging() {
    return environment(
      everywhere(hostSettings.staging()),
      { identity: hostSettings.stagingIdentity(), assets: hostSettings.assets() },
      keySettings.staging(),
    );
  },
  get production() {
    return environment(
      everywhere(hostSettings.production()),
      { identity: hostSettings.productionIdentity(), assets: hostSettings.assets() },
      keySettings.production(),
    );
  },
  get proxyStaging() {
    const proxy = hostSettings.proxy();
    return environment(
      everywhere(proxy),
      { identity: hostSettings.stagingIdentity(), assets: proxy },
      keySettings.staging(),
    );
  },
  get proxyProduction() {
    const proxy = hostSettings.proxy();
    return environment(
      everywhere(proxy),
      { identity: hostSettings.productionIdentity(), assets: proxy },
      keySettings.production(),
    );
  },
};

/** Values of the edge network's header "akaatornr". */
export const AkamaiHeader: Readonly<Record<EnvironmentName, string>> = {
  get development() {
    return keySettings.staging().edge ?? '';
  },
  get staging() {
    return keySettings.staging().edge ?? '';
  },
  get production() {
    return keySettings.production().edge ?? '';
  },
  get proxyStaging() {
    return keySettings.staging().edge ?? '';
  },
  get proxyProduction() {
    return keySettings.production().edge ?? '';
  },
};

type ServiceHosts = { content: string; legacy: string; gateways: string };

const everywhere = (host: string): ServiceHosts => ({ content: host, legacy: host, gateways: host });

function environment(
  { content, legacy, gateways }: ServiceHosts,
  { identity, assets }: { identity: string; assets: string },
  keys: ServiceKeys,
): Environment {
  return {
    baseUrlContentGateway: `${content}/content-gateway`,
    baseUrlCustomerGateway: `${gateways}/customer-gateway/v1`,
    baseUrlLoyaltyGateway: `${gateways}/loyalty-gateway/v1`,
    baseUrlV1: `${legacy}/bvdapi/v1`,
    baseUrlV2: `${legacy}/bvdapi/v2`,
    baseUrlV3: `${gateways}/ordering-gateway`,
    configBaseUrl: `${assets}/AppResources/assets/core`,
    menuUrl: `${legacy}/consolidated-gql/query`,
    payUrl: `${legacy}/bvpay/v1`,
    korvuAuthUrl: `${identity}/v1/oidc/oauth2/token`,
    contentGatewayKey: keys.contentGateway ?? '',
    customerGatewayKey: keys.customerGateway ?? '',
    loyaltyGatewayKey: keys.loyaltyGateway ?? '',
    menuKey: keys.menu ?? '',
    ...channelKeys(keys),
  };
}

function channelKeys(keys: ServiceKeys) {
  const keysV1 = keySettings.channels();
  return Object.fromEntries(
    authChannels.map((channel) => [
      channel,
      { keyV1: keysV1[channel] ?? '', keyV2: keys.channels?.[channel] ?? '', keyV3: keys.ordering ?? '' },
    ]),
  ) as Record<AuthChannel, ChannelKeys>;
}
