import { original } from '@reduxjs/toolkit';
import { legacyHubConfig } from './legacyHubConfig';
import { cartOccasion, fetchMenu, fetchMenuHub } from './menuRequests';
import type { DealProduct } from '../../model/deal';
import type { MenuCategory, MenuHub } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';
import { menuApi } from '../../network/menuApi';
import { coreState } from '../../network/requestTypes';
import { bundlesInOrder } from '../bundlesInOrder';
import { applyMenuHubConfig } from '../legacy/applyMenuHubConfig';
import {
  getDealsQuery,
  getMenuHubNutritionQuery,
  getMenuHubQuery,
  gqlRequest,
  gqlStoreId,
} from '../legacy/documents';
import { mergeNutrition } from '../legacy/mergeNutrition';
import type { DealsData, GqlReply, MenuHubData } from '../legacy/schema';
import { transformMenuDeals } from '../legacy/transformDeals';
import { transformMenuCategories } from '../legacy/transformProducts';
import { filterItemByPrivateMetafield } from '../menuFilters';
import { createDealsWithQuickAddPayload } from '../quickAddDeals';
import { isBundleAvailableForTimeAndOccasion } from '../rules/bundleAvailability';
import { transformKorvuBundleToDealProduct } from '../transforms/transformKorvuBundleToDealProduct';
import { dealsCategory } from '../transforms/transformKorvuMenu';

/** Every field sets the result apart, also those that the operation doesn't read. */
export type MenuHubRequest = {
  storeNumber: string;
  occasion: string;
  /** Of the legacy menu service. */
  environmentId?: string;
  promotionDefinition?: PromotionDefinitionFilter;
  /** The caller's own; it gets it back with the result. */
  filterData?: unknown;
};

export type DealsRequest = { storeNumber: string; occasion: string };

const legacyHubVariables = ({ environmentId, occasion, storeNumber }: MenuHubRequest) => ({
  envID: environmentId || 'prod',
  occasions: [occasion],
  storeID: storeNumber,
});

const legacyDealsVariables = ({ occasion, storeNumber }: DealsRequest) => ({
  storeID: gqlStoreId(storeNumber),
  occasion,
});

const menuApiNutrition = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** The legacy hub's calories, which follow the hub and join it in the cache. */
    getMenuHubNutrition: builder.query<MenuHub, MenuHubRequest>({
      query: (request) =>
        gqlRequest('getMenuHubNutrition', getMenuHubNutritionQuery, legacyHubVariables(request)),
      transformResponse: ({ data }: GqlReply<MenuHubData>) => ({
        categories: transformMenuCategories(data) ?? [],
        featuredProducts: [],
      }),
      structuralSharing: false,
      async onQueryStarted(request, { dispatch, queryFulfilled }): Promise<void> {
        try {
          const { data: nutrition } = await queryFulfilled;
          const nutritionById = new Map(nutrition.categories.map((category) => [category.id, category]));
          dispatch(
            menuApiHub.util.updateQueryData('getMenuHub', request, (draft) => {
              const hub = original(draft) ?? draft;
              const categories = hub.categories.map((category) => {
                const counterpart = nutritionById.get(category.id);
                return counterpart ? mergeNutrition(category, counterpart) : category;
              });
              return { ...hub, categories };
            }),
          );
        } catch {
          // The hub does without calories.
        }
      },
    }),
  }),
});

export const menuApiConsolidatedGqlHub = menuApiNutrition.injectEndpoints({
  endpoints: (builder) => ({
    /** The hub of the legacy menu service. */
    getConsolidatedGqlMenu: builder.query<MenuHub, MenuHubRequest>({
      queryFn: async (request, api, _options, send) => {
        const config = await legacyHubConfig(api, request.storeNumber);
        const { data, error } = await send({
          method: 'post',
          data: [
            { operationName: 'getDeals', query: getDealsQuery, variables: legacyDealsVariables(request) },
            { operationName: 'getMenuHub', query: getMenuHubQuery, variables: legacyHubVariables(request) },
          ],
        });
        if (error) return { error };
        const [deals, hub] = data as [GqlReply<DealsData>, GqlReply<MenuHubData>];
        const categories = [...(transformMenuCategories(hub.data) ?? []), transformMenuDeals(deals.data)];

        const { getMenuHubNutrition } = menuApiNutrition.endpoints;
        api.dispatch(getMenuHubNutrition.initiate(request, { subscribe: false }));
        return { data: applyMenuHubConfig(categories, config) };
      },
    }),
  }),
});

export const menuApiHub = menuApiConsolidatedGqlHub.injectEndpoints({
  endpoints: (builder) => ({
    /** A store's whole menu, as the menu screen shows it. */
    getMenuHub: builder.query<MenuHub, MenuHubRequest>({
      queryFn: async (request, api) => {
        if (coreState(api).coreConfig.isKorvuEcomm) {
          const { storeNumber, occasion, promotionDefinition, filterData } = request;
          return fetchMenuHub(api, { storeNumber, occasion, promotionDefinition, filterData });
        }
        const { getConsolidatedGqlMenu } = menuApiConsolidatedGqlHub.endpoints;
        const { data, error } = await api.dispatch(
          getConsolidatedGqlMenu.initiate(request, { subscribe: false }),
        );
        return data ? { data } : { error: error as string };
      },
      providesTags: ['Menu'],
      structuralSharing: false,
    }),

    getDeals: builder.query<MenuCategory, DealsRequest>({
      queryFn: async (request, api, _options, send) => {
        const { isKorvuEcomm, isPreviewMode } = coreState(api).coreConfig;
        if (!isKorvuEcomm) {
          const { data, error } = await send(
            gqlRequest('getDeals', getDealsQuery, legacyDealsVariables(request)),
          );
          return error ? { error } : { data: transformMenuDeals((data as GqlReply<DealsData>).data) };
        }
        const { data: menu, error } = await fetchMenu(api, request.storeNumber);
        if (!menu) return { error };
        const now = new Date();
        const occasion = cartOccasion(api);
        const deals = bundlesInOrder(menu)
          .filter((bundle) => isBundleAvailableForTimeAndOccasion(bundle, now, occasion))
          .filter((bundle) => isPreviewMode || filterItemByPrivateMetafield(bundle))
          .map((bundle) => transformKorvuBundleToDealProduct(bundle, menu.bundleChoices, menu));
        return { data: dealsCategory(deals) };
      },
      structuralSharing: false,
    }),

    /** The deals, each with the cart line that adds it in one tap; none when there is no menu. */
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
