import type { AxiosResponse } from 'axios';
import { axiosErrorHandler } from './axiosErrorHandler';
import { axiosQuery } from './axiosQuery';
import { AkamaiHeader, Environments, type ChannelKeys, type Environment } from './environments';
import { baseHeaders, coreState, type RequestDescription, type RestBaseQuery } from './requestTypes';
import { CoreConfigActions } from '../store/coreConfigSlice';
import type { CoreState } from '../store/coreState';

type Customer = CoreState['customer'];
type Headers = Record<string, string | undefined>;

/** The address of a request, with the key for it. */
type Route = { baseUrl: string; params?: Record<string, string | undefined>; headers?: Headers };

type Gateway = {
  route: (environment: Environment, keys: ChannelKeys, isKorvu: boolean, salesChannel?: string) => Route;
  tokenHeader: (customer: Customer) => Headers;
  /** Whether an edge network in front of the gateway expects its own header from the brand's web channel. */
  isBehindEdge: boolean;
  onSuccess?: (
    request: RequestDescription,
    reply: AxiosResponse<unknown>,
  ) => SetServerEnvironment | undefined;
};
type SetServerEnvironment = ReturnType<typeof CoreConfigActions.setXServerEnv>;

/** Customers and the first version of the legacy ordering service. */
export const axiosBaseQueryV1 = restBaseQuery({
  route: (environment, { keyV1 }, isKorvu) =>
    isKorvu
      ? {
          baseUrl: environment.baseUrlCustomerGateway,
          headers: { 'Api-Key': environment.customerGatewayKey },
        }
      : { baseUrl: environment.baseUrlV1, params: { key: keyV1 } },
  tokenHeader: tokenByType,
  isBehindEdge: true,
});

/** Carts, orders and stores. */
export const axiosBaseQueryV2 = restBaseQuery({
  route: (environment, { keyV2, keyV3 }, isKorvu, salesChannel) =>
    isKorvu
      ? { baseUrl: environment.baseUrlV3, params: { channel: salesChannel, key: keyV3 } }
      : { baseUrl: environment.baseUrlV2, params: { key: keyV2 } },
  tokenHeader: tokenByType,
  isBehindEdge: true,
  onSuccess: keepServerEnvironment,
});

/** Payments. */
export const axiosBaseQueryPay = restBaseQuery({
  route: (environment, { keyV1, keyV3 }, isKorvu, salesChannel) =>
    isKorvu
      ? { baseUrl: environment.baseUrlV3, params: { channel: salesChannel, key: keyV3 } }
      : { baseUrl: environment.payUrl, params: { key: keyV1 } },
  tokenHeader: tokenByType,
  isBehindEdge: true,
});

export const axiosBaseQueryLoyaltyGateway = restBaseQuery({
  route: ({ baseUrlLoyaltyGateway, loyaltyGatewayKey }) => ({
    baseUrl: baseUrlLoyaltyGateway,
    headers: { 'Api-Key': loyaltyGatewayKey },
  }),
  tokenHeader: ({ authToken }) => (authToken ? { Authorization: `Bearer ${authToken}` } : {}),
  isBehindEdge: false,
});

/** Menu documents. */
export const axiosBaseQueryContentGateway = restBaseQuery({
  route: ({ baseUrlContentGateway, contentGatewayKey }) => ({
    baseUrl: baseUrlContentGateway,
    params: { apikey: contentGatewayKey },
  }),
  tokenHeader: ({ authToken }) => (authToken ? { 'auth-token': authToken } : {}),
  isBehindEdge: false,
});

function restBaseQuery(gateway: Gateway) {
  return (): RestBaseQuery => async (request, api) => {
    try {
      const { coreConfig, customer } = coreState(api);
      const { authChannel, bvdApiEnvironment, salesChannel } = coreConfig;
      const environment = Environments[bvdApiEnvironment];
      const keys = environment?.[authChannel];
      if (!keys) throw new Error(`No service keys for "${authChannel}" in "${bvdApiEnvironment}".`);

      const { baseUrl, params, headers } = gateway.route(environment, keys, !!request.isKorvu, salesChannel);
      const isFromEdge = gateway.isBehindEdge && authChannel === 'Brevaro';
      const signed = {
        url: baseUrl + plainPath(request.url),
        method: request.method,
        headers: {
          ...baseHeaders,
          'x-server-env': coreConfig.xServerEnv,
          ...(isFromEdge && { akaatornr: AkamaiHeader[bvdApiEnvironment] }),
          ...gateway.tokenHeader(customer),
          ...headers,
          ...request.headers,
        },
        params: { ...request.params, ...params },
        // The HTTP client would send null as the string "null".
        data: request.data ?? undefined,
        onDownloadProgress: request.onDownloadProgress,
        timeout: coreConfig.axiosTimeout,
        signal: api.signal,
        withCredentials: authChannel === 'WEB2',
      };
      return await axiosQuery(signed, {
        api,
        debugMode: coreConfig.debugMode,
        authToken: customer.authToken,
        onSuccess: (reply) => {
          const action = gateway.onSuccess?.(request, reply);
          if (action) api.dispatch(action);
        },
      });
    } catch (failure) {
      return axiosErrorHandler(failure);
    }
  };
}

/** Paths contain codes and ids from outside. Encoding doesn't change "." and "..", which would lead to another path. */
function plainPath(path = ''): string {
  if (/\/\.{1,2}([/?]|$)/.test(path)) throw new Error('The path of a request holds "." or "..".');
  return path;
}

function tokenByType({ authToken, tokenType }: Customer): Headers {
  if (!authToken) return {};
  return tokenType === 'korvu' ? { Authorization: `Bearer ${authToken}` } : { 'auth-token': authToken };
}

/** A new legacy cart is kept in one of the service's server environments, which later requests must name. */
function keepServerEnvironment({ isKorvu, method, url }: RequestDescription, reply: AxiosResponse<unknown>) {
  if (isKorvu || url !== '/carts' || method !== 'post') return undefined;
  const serverEnvironment: unknown = reply.headers['x-server-env'];
  return CoreConfigActions.setXServerEnv(
    typeof serverEnvironment === 'string' ? serverEnvironment : 'live-va',
  );
}
