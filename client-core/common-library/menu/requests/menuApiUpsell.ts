import { fetchMenu } from './menuApiContentGatewayHub';
import { transformKorvuUpsellProducts, upsellProducts } from './upsellProducts';
import type { MenuProduct } from '../../model/menu';
import { byBackEnd } from '../../network/byBackEnd';
import { menuApi } from '../../network/menuApi';
import { coreState, type RequestApi } from '../../network/requestTypes';
import * as legacy from '../legacy/menuRequests';

export type UpsellRequest = { storeNumber: string; environmentId?: string };

export const menuApiUpsell = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    /** The products that the cart suggests adding. */
    getUpsell: builder.query<MenuProduct[], UpsellRequest>({
      queryFn: byBackEnd(upsellOfMenu, legacy.getUpsell),
    }),
  }),
});

export const { useGetUpsellQuery } = menuApiUpsell;

async function upsellOfMenu({ storeNumber }: UpsellRequest, api: RequestApi) {
  const { data: menu, error } = await fetchMenu(api, storeNumber);
  if (!menu) return { error };
  const { isPreviewMode } = coreState(api).coreConfig;
  return { data: transformKorvuUpsellProducts(upsellProducts(menu), menu, isPreviewMode) };
}
