/*
 * Fetches what the pizza, wings and deal builders show and converts the replies with the matching
 * transform. Each exported function resolves to an object with either data or error, as RTK Query
 * expects of a queryFn. Pizza, deals and the wings of a deal send a GraphQL document themselves,
 * while getWingBuilder dispatches the getProductsByCategory endpoint and so works through its
 * cache.
 */
import {
  generateProductsByIdQuery,
  getDealBuilderQuery,
  getPizzaBuilderQuery,
  gqlRequest,
  gqlStoreId,
} from './documents';
import type { DealBuilderData, GqlReply, PizzaBuilderData, ProductsByIdData } from './schema';
import { transformDealBuilder } from './transformDealBuilder';
import { transformGqlDealItem } from './transformDeals';
import { transformPizzaBuilder } from './transformPizzaBuilder';
import { transformWingBuilder } from './transformWingBuilder';
import { Categories } from '../../model/domainEnums';
import {
  coreState,
  type GraphQLQueryError,
  type GraphQLSend,
  type RequestApi,
} from '../../network/requestTypes';
import type { DealBuilderRequest } from '../../ordering/menuApiDealBuilder';
import type { PizzaBuilderRequest } from '../../ordering/menuApiPizzaBuilder';
import type { DealWingBuilderRequest, WingBuilderRequest } from '../../ordering/menuApiWingBuilder';
import { menuApiCategory } from '../requests/menuApiCategory';

/* Requests to the legacy menu service for the pizza, wings and deal builders. */

export async function getPizzaBuilder(
  { itemId, storeNumber }: PizzaBuilderRequest,
  _api: unknown,
  _options: unknown,
  send: GraphQLSend,
) {
  const variables = { itemID: itemId, storeID: gqlStoreId(storeNumber) };
  const { data, error } = await send(gqlRequest('getPizzaBuilder', getPizzaBuilderQuery, variables));
  if (error) return { error };
  const pizza = transformPizzaBuilder(data as GqlReply<PizzaBuilderData>);
  // The transform can come back empty although the request succeeded, and that is reported as an
  // error with the requested id.
  return pizza ? { data: pizza } : { error: `could not find pizza with id: ${itemId}` };
}

export async function getDealBuilder(
  { itemId, storeNumber }: DealBuilderRequest,
  _api: unknown,
  _options: unknown,
  send: GraphQLSend,
) {
  const variables = { itemID: itemId, storeID: gqlStoreId(storeNumber) };
  const { data, error } = await send(gqlRequest('getDealBuilder', getDealBuilderQuery, variables));
  return error ? { error } : { data: transformDealBuilder(data as GqlReply<DealBuilderData>) };
}

export async function getWingBuilder(request: WingBuilderRequest | void, api: RequestApi) {
  const wings = await wingsCategory(request, Categories.WINGS, api);
  const dips = await wingsCategory(request, Categories.DIPS, api);
  // Missing wings fail the whole request, but missing dips don't: transformWingBuilder then gets
  // undefined in place of the list of dip codes.
  if (!wings.data) return { error: wings.error as GraphQLQueryError };
  return {
    data: transformWingBuilder(
      wings.data,
      dips.data?.products.map(({ qoId }) => qoId),
    ),
  };
}

/** Without a request, uses the order's store. */
function wingsCategory(request: WingBuilderRequest | void, categoryId: string, api: RequestApi) {
  const { order } = coreState(api);
  // The fallback object replaces the request as a whole, so a request that lacks a field doesn't
  // get that field from the order. The store number becomes an empty string if neither source has
  // one.
  const {
    environmentId,
    occasion,
    removeBundleVariants,
    storeNumber = '',
  } = request ?? {
    storeNumber: order.store?.storeNumber,
    occasion: order.cart?.occasionId,
    environmentId: 'prod',
    removeBundleVariants: true,
  };
  const { getProductsByCategory } = menuApiCategory.endpoints;
  const category = { categoryId, environmentId, occasion, removeBundleVariants, storeNumber };
  // Without a subscription the dispatch doesn't keep the cache entry in use, so there is nothing
  // to unsubscribe afterwards.
  return api.dispatch(
    getProductsByCategory.initiate({ ...category, includeNutrition: true }, { subscribe: false }),
  );
}

export async function getDealWingBuilder(
  { step, storeNumber }: DealWingBuilderRequest,
  _api: unknown,
  _options: unknown,
  send: GraphQLSend,
) {
  // The document is built for each request, because the recipes' ids are written into its text.
  // Just the store travels as a variable.
  const query = generateProductsByIdQuery(step.recipes);
  const variables = { storeID: gqlStoreId(storeNumber) };
  const { data, error } = await send(gqlRequest('getProductsById', query, variables));
  if (error) return { error };
  // The reply's menu is an object with the keys "item0", "item1" and so on, not a list.
  // Object.values returns them in the order in which the reply holds them.
  const items = Object.values((data as GqlReply<ProductsByIdData>).data.store.menu);
  return { data: transformWingBuilder({ products: transformGqlDealItem(items) }) };
}
