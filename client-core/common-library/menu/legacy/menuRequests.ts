/*
 * Holds the query functions for the legacy menu service. Each one sends a single operation through
 * the `send` it is given and returns either `{ data }`, converted by the transforms, or `{ error
 * }`. The two category requests also log their errors and fill gaps in the request from the
 * store's state, while the others work from their arguments alone. Products and deals need the
 * store id in the form of `gqlStoreId`; categories and upsells send the plain number.
 */
import {
  generateProductsByIdListQuery,
  getCategoriesQuery,
  getDealsQuery,
  getProductQuery,
  getProductsQuery,
  getUpsellQuery,
  gqlRequest,
  gqlStoreId,
} from './documents';
import { applyProductRules, applyProductRulesById } from './productRules';
import type {
  CategoryProductsData,
  DealsData,
  GqlReply,
  MenuHubData,
  ProductData,
  ProductsByIdData,
  UpsellData,
} from './schema';
import { transformCategories } from './transformCategories';
import { transformMenuDeals, transformUpsell } from './transformDeals';
import { transformProducts } from './transformProducts';
import type { MenuCategory } from '../../model/menu';
import { removeNulls } from '../../network/removeNulls';
import { coreState, type GraphQLSend, type RequestApi } from '../../network/requestTypes';
import { logError } from '../../store/logError';
import { parseGqlId } from '../parseGqlId';
import type { CategoriesRequest, CategoryProductsRequest } from '../requests/menuApiCategory';
import type { DealsRequest } from '../requests/menuApiHub';
import type { ProductRequest, ProductsByIdRequest } from '../requests/menuApiProduct';
import type { UpsellRequest } from '../requests/menuApiUpsell';

/* Requests to the legacy menu service for a store's menu. */

export async function getCategories(
  request: CategoriesRequest,
  api: RequestApi,
  _options: unknown,
  send: GraphQLSend,
) {
  const { data, error } = await send(
    gqlRequest('getCategories', getCategoriesQuery, categoryVariables(api, request)),
  );
  if (error) {
    logError(error);
    return { error };
  }
  // A reply without a menu counts as an empty list and not as an error.
  return { data: transformCategories((data as GqlReply<MenuHubData>).data.menu?.categories ?? []) };
}

export async function getProductsByCategory(
  request: CategoryProductsRequest,
  api: RequestApi,
  _options: unknown,
  send: GraphQLSend,
) {
  // Comparing `includeNutrition` with true sends false when it is missing. An undefined value
  // would be dropped from the JSON.
  const { data, error } = await send(
    gqlRequest('getProducts', getProductsQuery, {
      categoryID: request.categoryId,
      ...categoryVariables(api, request),
      includeNutrition: request.includeNutrition === true,
    }),
  );
  if (error) {
    logError(error);
    return { error };
  }
  const { category } = (data as GqlReply<CategoryProductsData>).data.menu;
  // The id is cut to its last segment, so `cat/pizza` becomes `pizza`, the form in which the
  // configuration names categories.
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
}

/** Uses the order's store for whatever the request leaves out. */
function categoryVariables(api: RequestApi, request: CategoriesRequest) {
  const { coreConfig, order } = coreState(api);
  // For the environment and the store an empty string also falls back, but the occasion does so
  // just for null or undefined. Its fallback is the first entry of the store's hours. If the order
  // has no store, occasion and store id can remain undefined.
  return {
    envID: request.environmentId || coreConfig.consolidatedGqlEnvironment,
    occasions: request.occasion ?? order.store?.hours?.[0]?.occasionId,
    storeID: request.storeNumber || order.store?.storeId,
  };
}

export async function getProduct(
  { itemId, storeNumber, rules = [] }: ProductRequest,
  _api: unknown,
  _options: unknown,
  send: GraphQLSend,
) {
  const { data, error } = await send(
    gqlRequest('getProduct', getProductQuery, { itemID: itemId, storeID: gqlStoreId(storeNumber) }),
  );
  // Rules default to an empty list, which leaves the product complete.
  return error ? { error } : { data: applyProductRules(data as GqlReply<ProductData>, rules) };
}

export async function getProductsById(
  { ids, storeNumber, rules = [] }: ProductsByIdRequest,
  _api: unknown,
  _options: unknown,
  send: GraphQLSend,
) {
  // The query text is generated from the ids, so an empty list ends here before anything is sent.
  // This error is a plain string.
  if (ids.length === 0) return { error: 'No item ids provided' };
  const { data, error } = await send(
    gqlRequest('getProductsById', generateProductsByIdListQuery(ids), { storeID: gqlStoreId(storeNumber) }),
  );
  if (error) return { error };
  // The menu in this reply is an object with one property per item. The property names are
  // dropped.
  const items = Object.values((data as GqlReply<ProductsByIdData>).data.store.menu);
  return { data: items.map((item) => applyProductRulesById(item, rules)) };
}

export async function getUpsell(
  { storeNumber, environmentId }: UpsellRequest,
  _api: unknown,
  _options: unknown,
  send: GraphQLSend,
) {
  const variables = { environmentId: environmentId || 'prod', storeID: storeNumber };
  const { data, error } = await send(gqlRequest('getUpsell', getUpsellQuery, variables));
  return error ? { error } : { data: transformUpsell(data as GqlReply<UpsellData>) };
}

export async function getDeals(request: DealsRequest, _api: unknown, _options: unknown, send: GraphQLSend) {
  const { data, error } = await send(gqlRequest('getDeals', getDealsQuery, dealsVariables(request)));
  return error ? { error } : { data: transformMenuDeals((data as GqlReply<DealsData>).data) };
}

/**
 * Shared with the hub's batch, so deals are requested alike in both places. Store 7 is sent as
 * `stores/7`.
 */
export const dealsVariables = ({ occasion, storeNumber }: DealsRequest) => ({
  storeID: gqlStoreId(storeNumber),
  occasion,
});
