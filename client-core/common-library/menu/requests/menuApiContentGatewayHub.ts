import type { KorvuMenu } from '../../model/korvuMenu';
import type { MenuHub } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';
import { menuApiContentGateway } from '../../network/menuApiContentGateway';
import { coreState, type RequestApi, type RequestError } from '../../network/requestTypes';
import { sendAgainIfLost } from '../../network/sendAgainIfLost';
import { logError } from '../../store/logError';
import { htmlToString } from '../htmlToString';
import { soundMenu } from '../soundMenu';
import { transformKorvuMenu } from '../transforms/transformKorvuMenu';

export type ContentGatewayMenuHubRequest = {
  storeNumber: string;
  occasion: string;
  /** Limits the hub to what a promotion covers. */
  promotionDefinition?: PromotionDefinitionFilter;
  /** Removes the variants that are sold only in deals. True by default. */
  removeBundleVariants?: boolean;
  /** Ignored, but gives the caller a cache entry of its own. */
  filterData?: unknown;
};

/*
 * The store freezes everything that it keeps, down to the last record, which takes as long as parsing it. It skips
 * records that are already frozen, so both results are frozen at the top level here.
 */

const documents = menuApiContentGateway.injectEndpoints({
  endpoints: (build) => ({
    /**
     * A store's menu document. Every menu screen, builder and cart reply reads it, so it is kept until the cache is
     * reset.
     */
    getMenu: build.query<KorvuMenu, string>({
      queryFn: async (storeNumber, _api, _options, send) => {
        const url = `/stores/${encodeURIComponent(storeNumber)}/menu`;
        const { data, error } = await sendAgainIfLost({ method: 'get', url }, send);
        if (error) return { error };
        const leftOut: string[] = [];
        const menu = soundMenu(data, (place) => leftOut.push(place));
        // If anything else were cached as the menu, the store would be unusable until the next start.
        if (!menu) return { error: { message: 'The reply is no menu.' } };
        if (leftOut.length > 0) void logError({ error: 'Unusable menu records', storeNumber, leftOut });
        return { data: Object.freeze(htmlToString(menu)) };
      },
      structuralSharing: false,
      keepUnusedDataFor: Infinity,
    }),
  }),
});

type MenuCache = Parameters<ReturnType<typeof documents.endpoints.getMenu.select>>[0];

/** A store's menu document, from the cache if possible. While a newer one is loading, the older one still serves. */
export async function fetchMenu(api: RequestApi, storeNumber: string) {
  const { getMenu } = documents.endpoints;
  const { data: known } = getMenu.select(storeNumber)(api.getState() as MenuCache);
  if (known) return { data: known };
  // Without a subscription, which would keep the result forever.
  const { data, error } = await api.dispatch(getMenu.initiate(storeNumber, { subscribe: false }));
  return data ? { data } : { error: error as RequestError };
}

export const menuApiContentGatewayHub = documents.injectEndpoints({
  endpoints: (build) => ({
    getContentGatewayMenuHub: build.query<MenuHub, ContentGatewayMenuHubRequest>({
      queryFn: async ({ storeNumber, occasion, promotionDefinition, removeBundleVariants }, api) => {
        const { data: menu, error } = await fetchMenu(api, storeNumber);
        if (!menu) return { error };
        const { isPreviewMode } = coreState(api).coreConfig;
        return {
          data: Object.freeze(
            transformKorvuMenu(menu, occasion, removeBundleVariants, isPreviewMode, promotionDefinition),
          ),
        };
      },
      providesTags: ['Menu'],
      structuralSharing: false,
    }),
  }),
});

export const { useGetMenuQuery, useGetContentGatewayMenuHubQuery } = menuApiContentGatewayHub;
