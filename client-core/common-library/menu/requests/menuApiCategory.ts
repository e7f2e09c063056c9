import { DiningOccasion } from '../../model/domainEnums';
import type { MenuCategory } from '../../model/menu';
import { menuApi } from '../../network/menuApi';
import { coreState, type RequestApi } from '../../network/requestTypes';
import { logError } from '../../store/logError';
import { getCategoriesQuery, getProductsQuery, gqlRequest } from '../legacy/documents';
import type { CategoryProductsData, GqlReply, MenuHubData } from '../legacy/schema';
import { transformProducts } from '../legacy/transformProducts';
import { parseGqlId, removeNulls } from '../recordConverters';
import {
  transformCategories,
  transformKorvuCategoriesToCategoryData,
  type CategoryData,
} from './categoryData';
import { fetchMenu, fetchMenuHub } from './menuRequests';

export type CategoriesRequest = { storeNumber?: string; occasion?: string; environmentId?: string };

export type CategoryProductsRequest = CategoriesRequest & {
  categoryId: string;
  /** Of the legacy service only. */
  includeNutrition?: boolean;
  /** Not read: what is sold only inside deals is never listed. */
  removeBundleVariants?: boolean;
};

/** What the legacy service is asked for: the order's store stands in for what the request leaves open. */
function legacyVariables(api: Pick<RequestApi, 'getState'>, request: CategoriesRequest) {
  const { coreConfig, order } = coreState(api);
  return {
    envID: request.environmentId || coreConfig.consolidatedGqlEnvironment,
    occasions: request.occasion ?? order.store?.hours?.[0]?.occasionId,
    storeID: request.storeNumber || order.store?.storeId,
  };
}

export const menuApiCategory = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    getCategories: builder.query<CategoryData[], CategoriesRequest>({
      queryFn: async (request, api, _options, send) => {
        if (coreState(api).coreConfig.isKorvuEcomm && request.storeNumber) {
          const { data: menu, error } = await fetchMenu(api, request.storeNumber);
          return menu ? { data: transformKorvuCategoriesToCategoryData(menu.categories) } : { error };
        }
        const { data, error } = await send(
          gqlRequest('getCategories', getCategoriesQuery, legacyVariables(api, request)),
        );
        if (error) {
          logError(error);
          return { error };
        }
        return { data: transformCategories((data as GqlReply<MenuHubData>).data.menu?.categories ?? []) };
      },
    }),

    getProductsByCategory: builder.query<MenuCategory, CategoryProductsRequest>({
      queryFn: async (request, api, _options, send) => {
        const { categoryId, storeNumber } = request;
        const variables = legacyVariables(api, request);
        if (coreState(api).coreConfig.isKorvuEcomm && storeNumber) {
          const occasion = variables.occasions ?? DiningOccasion.CARRYOUT;
          const hubRequest = { storeNumber, occasion, removeBundleVariants: true };
          const { data: hub, error } = await fetchMenuHub(api, hubRequest);
          if (!hub) return { error };
          const category = hub.categories.find(({ id }) => id.toLowerCase() === categoryId.toLowerCase());
          if (!category) return { error: `No category found for categoryId: ${categoryId}` };
          return { data: categoryRecord(category) };
        }

        const { data, error } = await send(
          gqlRequest('getProducts', getProductsQuery, {
            categoryID: categoryId,
            ...variables,
            includeNutrition: request.includeNutrition === true,
          }),
        );
        if (error) {
          logError(error);
          return { error };
        }
        const { category } = (data as GqlReply<CategoryProductsData>).data.menu;
        return {
          data: removeNulls({
            displayOrder: category.displayOrder,
            featuredProducts: [],
            heading: category.heading,
            id: parseGqlId(category.id),
            legalDisclaimer: category.legalDisclaimer,
            name: category.name,
            products: transformProducts(category.products ?? []),
            subHeading: category.subHeading,
          }) as MenuCategory,
        };
      },
    }),
  }),
});

export const menuApiLineup = menuApiCategory.injectEndpoints({
  endpoints: (builder) => ({
    /** A category under a cache entry of its own. */
    getLineup: builder.query<MenuCategory, CategoryProductsRequest>({
      queryFn: async (request, { dispatch }) => {
        const { getProductsByCategory } = menuApiCategory.endpoints;
        const { data, error } = await dispatch(getProductsByCategory.initiate(request, { subscribe: false }));
        return data ? { data } : { error: error as string };
      },
    }),
  }),
});

export const { useGetCategoriesQuery, useGetLineupQuery, useGetProductsByCategoryQuery } = menuApiLineup;

function categoryRecord(category: MenuCategory): MenuCategory {
  const { displayOrder, featuredProducts, heading, id, legalDisclaimer, name, products, subHeading } =
    category;
  return {
    displayOrder,
    featuredProducts,
    id,
    name,
    products,
    ...(heading && { heading }),
    ...(legalDisclaimer && { legalDisclaimer }),
    ...(subHeading && { subHeading }),
  };
}
