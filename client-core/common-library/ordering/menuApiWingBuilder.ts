import { transformKorvuWingsProductToWingBuilderState } from './wingsOffer';
import * as legacy from '../menu/legacy/builderRequests';
import { cartOccasion, fetchMenuHub } from '../menu/requests/menuRequests';
import type { WingBuilder } from '../model/builderState';
import type { DealStep } from '../model/deal';
import { Categories } from '../model/domainEnums';
import type { MenuProduct } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { byBackEnd } from '../network/byBackEnd';
import { menuApi } from '../network/menuApi';
import { coreState, type RequestApi } from '../network/requestTypes';

export type WingBuilderRequest = {
  storeNumber?: string;
  /** The wings of a deal step or lineup card. */
  dealRecipe?: MenuProduct;
  promotionDefinition?: PromotionDefinitionFilter;
  /** Only for the legacy service, like the two below. The commerce platform uses the cart's occasion. */
  occasion?: string;
  environmentId?: string;
  removeBundleVariants?: boolean;
  /** Ignored, but these give the caller a cache entry of its own. */
  categoryId?: string;
  itemId?: string;
};

export type DealWingBuilderRequest = {
  storeNumber: string;
  promotionDefinition?: PromotionDefinitionFilter;
  step: DealStep;
};

/** The wings and dips on offer. */
export const menuApiWingBuilder = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    getWingBuilder: builder.query<WingBuilder, WingBuilderRequest | void>({
      queryFn: byBackEnd(wingsOfHub, legacy.getWingBuilder),
      structuralSharing: false,
    }),

    getDealWingBuilder: builder.query<WingBuilder, DealWingBuilderRequest>({
      queryFn: byBackEnd(
        (request: DealWingBuilderRequest, api) => wingsOfHub(request, api),
        legacy.getDealWingBuilder,
      ),
      structuralSharing: false,
    }),
  }),
});

export const { useGetDealWingBuilderQuery, useGetWingBuilderQuery } = menuApiWingBuilder;

/** Without a request, uses the order's store. */
async function wingsOfHub(request: WingBuilderRequest | void, api: RequestApi) {
  const ofOrder: WingBuilderRequest = { storeNumber: coreState(api).order.store?.storeNumber };
  const { dealRecipe, promotionDefinition, storeNumber = '' } = request ?? ofOrder;
  const hubRequest = { storeNumber, occasion: cartOccasion(api), promotionDefinition };
  const { data: hub, error } = await fetchMenuHub(api, hubRequest);
  const productsOf = (category: string) => hub?.categories.find(({ id }) => id === category)?.products ?? [];
  const dips = productsOf(Categories.DIPS);
  if (dealRecipe) return { data: transformKorvuWingsProductToWingBuilderState(dealRecipe, dips) };
  return hub ? { data: { dips, wings: productsOf(Categories.WINGS) } } : { error };
}
