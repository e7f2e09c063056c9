import { getDealBuilderQuery, gqlRequest, gqlStoreId } from '../menu/legacy/documents';
import type { GqlItem, GqlReply } from '../menu/legacy/schema';
import { sortByOutOfStock } from '../menu/menuSorts';
import { parseGqlId, removeNulls } from '../menu/recordConverters';
import { fetchMenu } from '../menu/requests/menuRequests';
import { transformKorvuBundleToDealBuilder } from '../menu/transforms/transformKorvuBundleToDealBuilder';
import type { DealBuilder, DealStep } from '../model/deal';
import type { MenuProduct } from '../model/menu';
import type { PromotionDefinitionFilter } from '../model/promotion';
import { menuApi } from '../network/menuApi';
import { coreState } from '../network/requestTypes';

export type DealBuilderRequest = {
  /** The code of the deal, or a marketing code. */
  itemId: string;
  storeNumber: string;
  promotionDefinition?: PromotionDefinitionFilter;
  removeBundleVariants?: boolean;
};

export const menuApiDealBuilder = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** A deal with its steps and what may fill them. */
    getDealBuilder: builder.query<DealBuilder, DealBuilderRequest>({
      queryFn: async (request, api, _options, send) => {
        const { itemId, storeNumber, promotionDefinition, removeBundleVariants = false } = request;
        const { isKorvuEcomm, isPreviewMode } = coreState(api).coreConfig;
        if (!isKorvuEcomm) {
          const variables = { itemID: itemId, storeID: gqlStoreId(storeNumber) };
          const { data, error } = await send(gqlRequest('getDealBuilder', getDealBuilderQuery, variables));
          return error ? { error } : { data: legacyDealBuilder(data as GqlReply<DealBuilderData>) };
        }
        const { data: menu, error } = await fetchMenu(api, storeNumber);
        if (!menu) return { error };
        return {
          data: transformKorvuBundleToDealBuilder(
            itemId,
            menu,
            removeBundleVariants,
            promotionDefinition,
            isPreviewMode,
          ),
        };
      },
      structuralSharing: false,
    }),
  }),
});

export const { useGetDealBuilderQuery } = menuApiDealBuilder;

type GqlDealStep = GqlItem & { recipes?: GqlItem[] };
type DealBuilderData = { menu: { deal: { item: GqlItem & { steps?: GqlDealStep[] } } } };

function legacyDealBuilder(reply: GqlReply<DealBuilderData>): DealBuilder {
  const { steps = [], ...deal } = removeNulls(reply).data.menu.deal.item;
  return {
    ...(deal as Omit<DealBuilder, 'outOfStock' | 'steps'>),
    outOfStock: steps.some(
      ({ recipes = [] }) => recipes.length > 0 && recipes.every((recipe) => recipe.outOfStock),
    ),
    steps: steps.map((step) => ({
      ...(step as DealStep),
      recipes: sortByOutOfStock(step.recipes).map((recipe) => ({
        ...(recipe as MenuProduct),
        options: [],
        qoId: parseGqlId(recipe.id),
        selectedOptions: [],
      })),
    })),
  };
}
