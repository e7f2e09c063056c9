import * as legacy from '../menu/legacy/builderRequests';
import { fetchMenu } from '../menu/requests/menuApiContentGatewayHub';
import { transformKorvuBundleToDealBuilder } from '../menu/transforms/transformKorvuBundleToDealBuilder';
import type { DealBuilder } from '../model/deal';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { byBackEnd } from '../network/byBackEnd';
import { menuApi } from '../network/menuApi';
import { coreState, type RequestApi } from '../network/requestTypes';

export type DealBuilderRequest = {
  /** The code of the deal, or a marketing code. */
  itemId: string;
  storeNumber: string;
  promotionDefinition?: PromotionDefinitionFilter;
  removeBundleVariants?: boolean;
};

export const menuApiDealBuilder = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** A deal with its steps and the products for them. */
    getDealBuilder: builder.query<DealBuilder, DealBuilderRequest>({
      queryFn: byBackEnd(dealOfMenu, legacy.getDealBuilder),
      structuralSharing: false,
    }),
  }),
});

export const { useGetDealBuilderQuery } = menuApiDealBuilder;

async function dealOfMenu(request: DealBuilderRequest, api: RequestApi) {
  const { itemId, storeNumber, promotionDefinition, removeBundleVariants = false } = request;
  const { data: menu, error } = await fetchMenu(api, storeNumber);
  if (!menu) return { error };
  const { isPreviewMode } = coreState(api).coreConfig;
  return {
    data: transformKorvuBundleToDealBuilder(
      itemId,
      menu,
      removeBundleVariants,
      promotionDefinition,
      isPreviewMode,
    ),
  };
}
