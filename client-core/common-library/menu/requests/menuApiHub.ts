import { fetchMenu } from './menuApiContentGatewayHub';
import { cartOccasion, fetchMenuHub } from './menuRequests';
import type { DealProduct } from '../../model/deal';
import type { MenuCategory, MenuHub } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';
import { byBackEnd } from '../../network/byBackEnd';
import { coreState, type RequestApi } from '../../network/requestTypes';
import { bundlesInOrder } from '../bundlesInOrder';
import { menuApiConsolidatedGqlHub, getMenuHub as legacyMenuHub } from '../legacy/menuApiConsolidatedGqlHub';
import * as legacy from '../legacy/menuRequests';
import { filterItemByPrivateMetafield } from '../menuFilters';
import { createDealsWithQuickAddPayload } from '../quickAddDeals';
import { isBundleAvailableForTimeAndOccasion } from '../rules/bundleAvailability';
import { transformKorvuBundleToDealProduct } from '../transforms/transformKorvuBundleToDealProduct';
import { dealsCategory } from '../transforms/transformKorvuMenu';

/** Every field is part of the cache key, even those that the request doesn't use. */
export type MenuHubRequest = {
  storeNumber: string;
  occasion: string;
  /** Only for the legacy menu service. */
  environmentId?: string;
  promotionDefinition?: PromotionDefinitionFilter;
  /** For the caller's own use. It is returned with the result. */
  filterData?: unknown;
};

export type DealsRequest = { storeNumber: string; occasion: string };

export const menuApiHub = menuApiConsolidatedGqlHub.injectEndpoints({
  endpoints: (builder) => ({
    /** A store's whole menu, as the menu screen shows it. */
    getMenuHub: builder.query<MenuHub, MenuHubRequest>({
      queryFn: byBackEnd(hubOfMenu, legacyMenuHub),
      providesTags: ['Menu'],
      structuralSharing: false,
    }),

    getDeals: builder.query<MenuCategory, DealsRequest>({
      queryFn: byBackEnd(dealsOfMenu, legacy.getDeals),
      providesTags: ['Menu'],
      structuralSharing: false,
    }),

    /** The deals, each with the cart line that adds it in one tap. Empty if the menu can't be loaded. */
    getDealsWithQuickAddPayload: builder.query<{ products: DealProduct[] }, DealsRequest>({
      queryFn: async ({ storeNumber }, api) => {
        const { data: menu } = await fetchMenu(api, storeNumber);
        if (!menu) return { data: { products: [] } };
        const products = createDealsWithQuickAddPayload({
          menu,
          categories: menu.categories,
          bundleChoices: menu.bundleChoices,
          isPreviewMode: coreState(api).coreConfig.isPreviewMode,
          occasion: cartOccasion(api),
        });
        return { data: { products } };
      },
      providesTags: ['Menu'],
      keepUnusedDataFor: 300,
    }),
  }),
});

export const {
  useGetConsolidatedGqlMenuQuery,
  useGetDealsQuery,
  useGetDealsWithQuickAddPayloadQuery,
  useGetMenuHubNutritionQuery,
  useGetMenuHubQuery,
  useLazyGetDealsQuery,
  useLazyGetMenuHubNutritionQuery,
  useLazyGetMenuHubQuery,
} = menuApiHub;

function hubOfMenu(request: MenuHubRequest, api: RequestApi) {
  const { storeNumber, occasion, promotionDefinition, filterData } = request;
  return fetchMenuHub(api, { storeNumber, occasion, promotionDefinition, filterData });
}

async function dealsOfMenu({ storeNumber }: DealsRequest, api: RequestApi) {
  const { data: menu, error } = await fetchMenu(api, storeNumber);
  if (!menu) return { error };
  const { isPreviewMode } = coreState(api).coreConfig;
  const now = new Date();
  const occasion = cartOccasion(api);
  const deals = bundlesInOrder(menu)
    .filter((bundle) => isBundleAvailableForTimeAndOccasion(bundle, now, occasion))
    .filter((bundle) => isPreviewMode || filterItemByPrivateMetafield(bundle))
    .map((bundle) => transformKorvuBundleToDealProduct(bundle, menu.bundleChoices, menu));
  return { data: dealsCategory(deals) };
}
