/*
 * Loads the hub of the legacy menu service in two steps. One batch brings the deals and the
 * categories, which are put together and arranged by the result of `hubConfig`. Once the batch has
 * succeeded, a second query fetches the calories and merges them into the cached `getMenuHub`
 * entry. That entry is found by its argument, so the same request has to be passed through both
 * steps.
 */
import { original } from '@reduxjs/toolkit';
import { applyMenuHubConfig } from './applyMenuHubConfig';
import { getDealsQuery, getMenuHubNutritionQuery, getMenuHubQuery, gqlRequest } from './documents';
import { hubConfig } from './hubConfig';
import { dealsVariables } from './menuRequests';
import { mergeNutrition } from './mergeNutrition';
import type { DealsData, GqlReply, MenuHubData } from './schema';
import { transformMenuDeals } from './transformDeals';
import { transformMenuCategories } from './transformProducts';
import type { MenuHub } from '../../model/menu';
import { menuApi } from '../../network/menuApi';
import type { GraphQLQueryError, RequestApi } from '../../network/requestTypes';
import type { menuApiHub, MenuHubRequest } from '../requests/menuApiHub';

/**
 * Takes the occasion as a list and the store number as it is, unlike `dealsVariables`.
 */
const hubVariables = ({ environmentId, occasion, storeNumber }: MenuHubRequest) => ({
  envID: environmentId || 'prod',
  occasions: [occasion],
  storeID: storeNumber,
});

const menuApiNutrition = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** The hub's calories, which are loaded after the hub and then added to it in the cache. */
    getMenuHubNutrition: builder.query<MenuHub, MenuHubRequest>({
      query: (request) => gqlRequest('getMenuHubNutrition', getMenuHubNutritionQuery, hubVariables(request)),
      // Has the shape of a hub so that it can be merged into one. The featured list is not used
      // for that and stays empty.
      transformResponse: ({ data }: GqlReply<MenuHubData>) => ({
        categories: transformMenuCategories(data) ?? [],
        featuredProducts: [],
      }),
      structuralSharing: false,
      async onQueryStarted(request, { dispatch, queryFulfilled }): Promise<void> {
        try {
          // Rejects when the nutrition query fails, which leads to the `catch` below and leaves
          // the cached hub as it was.
          const { data: nutrition } = await queryFulfilled;
          const nutritionById = new Map(nutrition.categories.map((category) => [category.id, category]));
          // `menuApiHub` is this same object. Its type also has `getMenuHub`.
          const { updateQueryData } = (menuApi as typeof menuApiHub).util;
          dispatch(
            updateQueryData('getMenuHub', request, (draft) => {
              // `original` gives the plain state behind the Immer draft, so the merge copies plain
              // objects and not proxies.
              const hub = original(draft) ?? draft;
              const categories = hub.categories.map((category) => {
                const counterpart = nutritionById.get(category.id);
                // A category that the nutrition reply does not have is kept as it is.
                return counterpart ? mergeNutrition(category, counterpart) : category;
              });
              // A returned value replaces the draft. Immer does not allow a recipe to do this and
              // also change the draft, so nothing above may assign to it.
              return { ...hub, categories };
            }),
          );
        } catch {
          // The hub also works without calories.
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
        // Awaited before the batch is sent, so the lookups of marketing codes come first.
        const config = await hubConfig(api, request.storeNumber);
        const { data, error } = await send({
          method: 'post',
          data: [
            { operationName: 'getDeals', query: getDealsQuery, variables: dealsVariables(request) },
            { operationName: 'getMenuHub', query: getMenuHubQuery, variables: hubVariables(request) },
          ],
        });
        // Returning here also means that no calories are requested for a hub that failed.
        if (error) return { error };
        // The replies are told apart by position alone, so this order must match that of the
        // operations above.
        const [deals, hub] = data as [GqlReply<DealsData>, GqlReply<MenuHubData>];
        const categories = [...(transformMenuCategories(hub.data) ?? []), transformMenuDeals(deals.data)];

        const { getMenuHubNutrition } = menuApiNutrition.endpoints;
        // Not awaited, so the hub can be shown before its calories arrive.
        api.dispatch(getMenuHubNutrition.initiate(request, { subscribe: false }));
        return { data: applyMenuHubConfig(categories, config) };
      },
    }),
  }),
});

export async function getMenuHub(request: MenuHubRequest, { dispatch }: RequestApi) {
  const { getConsolidatedGqlMenu } = menuApiConsolidatedGqlHub.endpoints;
  const { data, error } = await dispatch(getConsolidatedGqlMenu.initiate(request, { subscribe: false }));
  // Gives either data or an error, the two shapes that a query function may return.
  return data ? { data } : { error: error as GraphQLQueryError };
}
