import axios, { type AxiosRequestConfig } from 'axios';
import { axiosErrorHandler } from './axiosErrorHandler';
import { writeDebugRecord } from './debugRecord';
import { Environments } from './environments';
import { baseHeaders, coreState, type RestBaseQuery } from './requestTypes';

/** Sends forms to the identity service's token endpoint, without an access token. */
export const axiosBaseQueryKorvuAuth =
  (): RestBaseQuery =>
  async ({ url = '', method, data, params, headers }, api) => {
    try {
      const { coreConfig } = coreState(api);
      const request: AxiosRequestConfig = {
        url: Environments[coreConfig.bvdApiEnvironment].korvuAuthUrl + url,
        method,
        params,
        headers: { ...baseHeaders, 'content-type': 'application/x-www-form-urlencoded', ...headers },
        data: new URLSearchParams(data as Record<string, string>).toString(),
        timeout: coreConfig.axiosTimeout,
        signal: api.signal,
        withCredentials: coreConfig.authChannel === 'WEB2',
      };
      if (coreConfig.debugMode) writeDebugRecord(request);
      const reply = await axios.request<unknown>(request);
      // The sign-in page of a public Wi-Fi also replies with status 200.
      if (!holdsToken(reply.data)) return { error: { data: 'The reply holds no token.' } };
      return { data: reply.data };
    } catch (failure) {
      return axiosErrorHandler(failure);
    }
  };

const holdsToken = (reply: unknown) =>
  typeof reply === 'object' &&
  reply !== null &&
  'access_token' in reply &&
  typeof reply.access_token === 'string' &&
  reply.access_token !== '';
