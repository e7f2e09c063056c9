import { getPizzaBuilderQuery, gqlRequest, gqlStoreId } from '../menu/legacy/documents';
import type { GqlReply, PizzaBuilderData } from '../menu/legacy/schema';
import { transformPizzaBuilder } from '../menu/legacy/transformPizzaBuilder';
import { menuOffer } from '../menu/menuOffer';
import { fetchMenu } from '../menu/requests/menuRequests';
import { noUpcharges } from '../menu/transforms/productTransform';
import { transformKorvuPizzaProductToPizzaBuilder } from '../menu/transforms/transformKorvuPizzaProductToPizzaBuilder';
import { transformKorvuProductPizzasAndMelts } from '../menu/transforms/transformKorvuProductPizzasAndMelts';
import type { MenuProduct, PizzaBuilder } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { menuApi } from '../network/menuApi';
import { coreState } from '../network/requestTypes';

export type PizzaBuilderRequest = {
  itemId: string;
  storeNumber: string;
  /** The pizza of a deal step or lineup card, taken as it is. */
  dealRecipe?: MenuProduct;
  promotionDefinition?: PromotionDefinitionFilter;
  /** Drops the variants that are sold only inside deals; the default. */
  removeBundleVariants?: boolean;
};

export const menuApiPizzaBuilder = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** All that can be chosen for a pizza or melt. */
    getPizzaBuilder: builder.query<PizzaBuilder, PizzaBuilderRequest>({
      queryFn: async (request, api, _options, send) => {
        const { itemId, storeNumber, dealRecipe, promotionDefinition, removeBundleVariants = true } = request;
        const { isKorvuEcomm, isPreviewMode } = coreState(api).coreConfig;
        const notFound = { error: `could not find pizza with id: ${itemId}` };
        if (!isKorvuEcomm) {
          const variables = { itemID: itemId, storeID: gqlStoreId(storeNumber) };
          const { data, error } = await send(gqlRequest('getPizzaBuilder', getPizzaBuilderQuery, variables));
          if (error) return { error };
          const pizza = transformPizzaBuilder(data as GqlReply<PizzaBuilderData>);
          return pizza ? { data: pizza } : notFound;
        }

        const { data: menu, error } = await fetchMenu(api, storeNumber);
        if (!menu) return { error };
        if (dealRecipe) return { data: transformKorvuPizzaProductToPizzaBuilder(dealRecipe) };
        const { optionGroups, products, slotGroups } = menuOffer(menu, isPreviewMode);
        const product = products.find(({ productCode }) => productCode === itemId);
        if (!product) return notFound;
        return {
          data: transformKorvuPizzaProductToPizzaBuilder(
            transformKorvuProductPizzasAndMelts(
              product,
              optionGroups,
              slotGroups,
              removeBundleVariants,
              noUpcharges,
              promotionDefinition,
            ),
          ),
        };
      },
      structuralSharing: false,
    }),
  }),
});

export const { useGetPizzaBuilderQuery } = menuApiPizzaBuilder;
