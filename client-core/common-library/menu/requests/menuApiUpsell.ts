import { fetchMenu } from './menuRequests';
import { transformKorvuUpsellProducts, upsellProducts } from './upsellProducts';
import type { MenuProduct } from '../../model/menu';
import { menuApi } from '../../network/menuApi';
import { coreState } from '../../network/requestTypes';
import { getUpsellQuery, gqlRequest } from '../legacy/documents';
import type { GqlReply, UpsellData } from '../legacy/schema';
import { transformUpsell } from '../legacy/transformDeals';

export type UpsellRequest = { storeNumber: string; environmentId?: string };

export const menuApiUpsell = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** What the cart suggests to add. */
    getUpsell: builder.query<MenuProduct[], UpsellRequest>({
      queryFn: async ({ storeNumber, environmentId }, api, _options, send) => {
        const { isKorvuEcomm, isPreviewMode } = coreState(api).coreConfig;
        if (isKorvuEcomm) {
          const { data: menu, error } = await fetchMenu(api, storeNumber);
          if (!menu) return { error };
          return { data: transformKorvuUpsellProducts(upsellProducts(menu), menu, isPreviewMode) };
        }
        const variables = { environmentId: environmentId || 'prod', storeID: storeNumber };
        const { data, error } = await send(gqlRequest('getUpsell', getUpsellQuery, variables));
        return error ? { error } : { data: transformUpsell(data as GqlReply<UpsellData>) };
      },
    }),
  }),
});

export const { useGetUpsellQuery } = menuApiUpsell;
