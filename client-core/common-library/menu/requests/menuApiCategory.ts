import { transformKorvuCategoriesToCategoryData, type CategoryData } from './categoryData';
import { fetchMenu } from './menuApiContentGatewayHub';
import { fetchMenuHub } from './menuRequests';
import { DiningOccasion } from '../../model/domainEnums';
import type { MenuCategory } from '../../model/menu';
import { byBackEnd } from '../../network/byBackEnd';
import { menuApi } from '../../network/menuApi';
import { coreState, type RequestApi } from '../../network/requestTypes';
import * as legacy from '../legacy/menuRequests';

export type CategoriesRequest = { storeNumber?: string; occasion?: string; environmentId?: string };

export type CategoryProductsRequest = CategoriesRequest & {
  categoryId: string;
  /** Only for the legacy service. */
  includeNutrition?: boolean;
  /** Ignored: variants that are sold only in deals are never listed. */
  removeBundleVariants?: boolean;
};

export const menuApiCategory = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    getCategories: builder.query<CategoryData[], CategoriesRequest>({
      queryFn: byBackEnd(categoriesOfMenu, legacy.getCategories),
    }),
    getProductsByCategory: builder.query<MenuCategory, CategoryProductsRequest>({
      queryFn: byBackEnd(categoryOfHub, legacy.getProductsByCategory),
    }),
  }),
});

export const menuApiLineup = menuApiCategory.injectEndpoints({
  endpoints: (builder) => ({
    /** The same as `getProductsByCategory`, with a cache entry of its own. */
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

/* Without a store number, these return nothing, so that the legacy service is asked. */

async function categoriesOfMenu({ storeNumber }: CategoriesRequest, api: RequestApi) {
  if (!storeNumber) return undefined;
  const { data: menu, error } = await fetchMenu(api, storeNumber);
  return menu ? { data: transformKorvuCategoriesToCategoryData(menu.categories) } : { error };
}

async function categoryOfHub(request: CategoryProductsRequest, api: RequestApi) {
  const { categoryId, storeNumber } = request;
  if (!storeNumber) return undefined;
  const occasion =
    request.occasion ?? coreState(api).order.store?.hours?.[0]?.occasionId ?? DiningOccasion.CARRYOUT;
  const { data: hub, error } = await fetchMenuHub(api, { storeNumber, occasion });
  if (!hub) return { error };
  const category = hub.categories.find(({ id }) => id.toLowerCase() === categoryId.toLowerCase());
  if (!category) return { error: `No category found for categoryId: ${categoryId}` };
  return { data: categoryRecord(category) };
}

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
