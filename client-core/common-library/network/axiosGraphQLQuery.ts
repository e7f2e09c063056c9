import axios from 'axios';
import { axiosErrorHandler } from './axiosErrorHandler';
import { writeDebugRecord } from './debugRecord';
import { Environments } from './environments';
import { baseHeaders, coreState, type GraphQLBaseQuery, type GraphQLFault } from './requestTypes';

/** Posts to the legacy menu service. Returns the whole reply, with the result in its field `data`. */
export const axiosGraphQLQuery =
  (): GraphQLBaseQuery =>
  async ({ method, data, params, headers }, api) => {
    try {
      const { coreConfig } = coreState(api);
      const { menuKey, menuUrl } = Environments[coreConfig.bvdApiEnvironment];
      const request = {
        url: `${menuUrl}?apikey=${menuKey}`,
        method,
        params,
        headers: { ...baseHeaders, ...headers },
        data: data ?? undefined,
        timeout: coreConfig.axiosTimeout,
        signal: api.signal,
        withCredentials: coreConfig.authChannel === 'WEB2',
      };
      if (coreConfig.debugMode) writeDebugRecord(request);
      const reply = await axios.request<{ data?: unknown; errors?: GraphQLFault[] } | undefined>(request);
      const errors = reply.data?.errors;
      return errors ? { error: { data: errors, message: 'GraphQL error' } } : { data: reply.data };
    } catch (failure) {
      return axiosErrorHandler(failure);
    }
  };
