import { transformKorvuWingsProductToWingBuilderState } from './wingsOffer';
import { generateProductsByIdQuery, gqlRequest, gqlStoreId } from '../menu/legacy/documents';
import type { GqlReply, ProductsByIdData } from '../menu/legacy/schema';
import { transformGqlDealItem } from '../menu/legacy/transformDeals';
import { transformWingBuilder } from '../menu/legacy/transformWingBuilder';
import { menuApiCategory } from '../menu/requests/menuApiCategory';
import { cartOccasion, fetchMenuHub } from '../menu/requests/menuRequests';
import type { WingBuilder } from '../model/builderState';
import type { DealStep } from '../model/deal';
import { Categories } from '../model/domainEnums';
import type { MenuProduct } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { menuApi } from '../network/menuApi';
import { coreState, type GraphQLQueryError, type RequestApi } from '../network/requestTypes';

export type WingBuilderRequest = {
  storeNumber?: string;
  /** The wings of a deal step or lineup card. */
  dealRecipe?: MenuProduct;
  promotionDefinition?: PromotionDefinitionFilter;
  /** Of the legacy service only, with the two below: the commerce platform goes by the cart's occasion. */
  occasion?: string;
  environmentId?: string;
  removeBundleVariants?: boolean;
  /** Not read: they only set the caller's result apart. */
  categoryId?: string;
  itemId?: string;
};

export type DealWingBuilderRequest = {
  storeNumber: string;
  promotionDefinition?: PromotionDefinitionFilter;
  step: DealStep;
};

type Outcome = { data: WingBuilder } | { error: GraphQLQueryError };

/** The wings and dips on offer. */
export const menuApiWingBuilder = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    getWingBuilder: builder.query<WingBuilder, WingBuilderRequest | void>({
      queryFn: async (argument, api) => {
        const { coreConfig, order } = coreState(api);
        const request = argument ?? {
          storeNumber: order.store?.storeNumber,
          occasion: order.cart?.occasionId,
          environmentId: 'prod',
          removeBundleVariants: true,
        };
        return coreConfig.isKorvuEcomm ? wingsOfHub(api, request) : legacyWings(api, request);
      },
      structuralSharing: false,
    }),

    getDealWingBuilder: builder.query<WingBuilder, DealWingBuilderRequest>({
      queryFn: async ({ promotionDefinition, step, storeNumber }, api, _options, send) => {
        if (coreState(api).coreConfig.isKorvuEcomm) {
          return wingsOfHub(api, { promotionDefinition, storeNumber });
        }
        const query = generateProductsByIdQuery(step.recipes);
        const variables = { storeID: gqlStoreId(storeNumber) };
        const { data, error } = await send(gqlRequest('getProductsById', query, variables));
        if (error) return { error };
        const items = Object.values((data as GqlReply<ProductsByIdData>).data.store.menu);
        return { data: transformWingBuilder({ products: transformGqlDealItem(items) }) };
      },
      structuralSharing: false,
    }),
  }),
});

export const { useGetDealWingBuilderQuery, useGetWingBuilderQuery } = menuApiWingBuilder;

async function wingsOfHub(
  api: RequestApi,
  { dealRecipe, promotionDefinition, storeNumber = '' }: WingBuilderRequest,
): Promise<Outcome> {
  const hubRequest = { storeNumber, occasion: cartOccasion(api), promotionDefinition };
  const { data: hub, error } = await fetchMenuHub(api, hubRequest);
  const productsOf = (category: string) => hub?.categories.find(({ id }) => id === category)?.products ?? [];
  const dips = productsOf(Categories.DIPS);
  if (dealRecipe) return { data: transformKorvuWingsProductToWingBuilderState(dealRecipe, dips) };
  return hub ? { data: { dips, wings: productsOf(Categories.WINGS) } } : { error };
}

async function legacyWings(
  { dispatch }: RequestApi,
  { environmentId, occasion, removeBundleVariants, storeNumber = '' }: WingBuilderRequest,
): Promise<Outcome> {
  const { getProductsByCategory } = menuApiCategory.endpoints;
  const productsOf = (categoryId: string) => {
    const request = { categoryId, environmentId, occasion, removeBundleVariants, storeNumber };
    return dispatch(
      getProductsByCategory.initiate({ ...request, includeNutrition: true }, { subscribe: false }),
    );
  };
  const wings = await productsOf(Categories.WINGS);
  const dips = await productsOf(Categories.DIPS);
  if (!wings.data) return { error: wings.error as GraphQLQueryError };
  return {
    data: transformWingBuilder(
      wings.data,
      dips.data?.products.map(({ qoId }) => qoId),
    ),
  };
}
