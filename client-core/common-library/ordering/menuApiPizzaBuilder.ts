import * as legacy from '../menu/legacy/builderRequests';
import { filterDealZestorsVariants } from '../menu/menuFilters';
import { menuOffer } from '../menu/menuOffer';
import { fetchMenu } from '../menu/requests/menuApiContentGatewayHub';
import { offeredVariants } from '../menu/rules/variantSurvey';
import { noUpcharges } from '../menu/transforms/productTransform';
import { transformKorvuPizzaProductToPizzaBuilder } from '../menu/transforms/transformKorvuPizzaProductToPizzaBuilder';
import { transformKorvuProductPizzasAndMelts } from '../menu/transforms/transformKorvuProductPizzasAndMelts';
import type { KorvuProduct } from '../model/korvuMenu';
import type { MenuProduct, PizzaBuilder } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { byBackEnd } from '../network/byBackEnd';
import { menuApi } from '../network/menuApi';
import { coreState, type RequestApi } from '../network/requestTypes';

export type PizzaBuilderRequest = {
  itemId: string;
  storeNumber: string;
  /** The pizza of a deal step or lineup card, used instead of the one on the menu. */
  dealRecipe?: MenuProduct;
  promotionDefinition?: PromotionDefinitionFilter;
  /** Removes the variants that are sold only in deals. True by default. */
  removeBundleVariants?: boolean;
};

export const menuApiPizzaBuilder = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** Everything that can be chosen for a pizza or melt. */
    getPizzaBuilder: builder.query<PizzaBuilder, PizzaBuilderRequest>({
      queryFn: byBackEnd(pizzaOfMenu, legacy.getPizzaBuilder),
      structuralSharing: false,
    }),
  }),
});

export const { useGetPizzaBuilderQuery } = menuApiPizzaBuilder;

async function pizzaOfMenu(request: PizzaBuilderRequest, api: RequestApi) {
  const { itemId, storeNumber, dealRecipe, promotionDefinition, removeBundleVariants = true } = request;
  const { data: menu, error } = await fetchMenu(api, storeNumber);
  if (!menu) return { error };
  if (dealRecipe) return { data: transformKorvuPizzaProductToPizzaBuilder(dealRecipe) };
  const { isPreviewMode } = coreState(api).coreConfig;
  const { optionGroups, products, slotGroups } = menuOffer(menu, isPreviewMode);
  const product = products.find(({ productCode }) => productCode === itemId);
  if (!product) return { error: `could not find pizza with id: ${itemId}` };
  return {
    data: transformKorvuPizzaProductToPizzaBuilder(
      transformKorvuProductPizzasAndMelts(
        withoutLineup(product, removeBundleVariants),
        optionGroups,
        slotGroups,
        removeBundleVariants,
        noUpcharges,
        promotionDefinition,
      ),
    ),
  };
}

/** Drops the variants that only the lineup sells, unless the product has no others. */
function withoutLineup(product: KorvuProduct, removeBundleVariants: boolean): KorvuProduct {
  const variants = filterDealZestorsVariants(offeredVariants(product, removeBundleVariants), false);
  return variants.length > 0 ? { ...product, variants } : product;
}
