import { cartOccasion, fetchMenuHub } from './menuRequests';
import type { MenuModifier, MenuProduct, MenuRule } from '../../model/menu';
import { byBackEnd } from '../../network/byBackEnd';
import { menuApi } from '../../network/menuApi';
import type { RequestApi } from '../../network/requestTypes';
import * as legacy from '../legacy/menuRequests';

export type ProductRequest = {
  itemId: string;
  storeNumber: string;
  /** Asks for the product that has this variant. */
  variantCode?: string;
  /** Only for the legacy service. */
  rules?: MenuRule[];
  /** For the caller's own use. */
  filterData?: unknown;
};

export type ProductsByIdRequest = { ids: string[]; storeNumber: string; rules?: MenuRule[] };

export const menuApiProduct = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    getProduct: builder.query<MenuProduct, ProductRequest>({
      queryFn: byBackEnd(productOfHub, legacy.getProduct),
    }),
    getProductsById: builder.query<MenuProduct[], ProductsByIdRequest>({
      queryFn: byBackEnd(productsOfHub, legacy.getProductsById),
    }),
  }),
});

export const { useGetProductQuery, useGetProductsByIdQuery } = menuApiProduct;

/* Products are taken from the menu hub. If there is no hub, the legacy service is asked. */

async function productOfHub(
  { itemId, storeNumber, variantCode, filterData }: ProductRequest,
  api: RequestApi,
) {
  const { data: hub } = await fetchMenuHub(api, { storeNumber, occasion: cartOccasion(api), filterData });
  if (!hub) return undefined;
  const product = hub.categories
    .flatMap(({ products }) => products)
    .filter(({ id }) => id === itemId)
    // Not destructured, because a product builds its options when they are first read.
    .findLast((found) => !variantCode || hasVariant(found.options, variantCode));
  if (product) return { data: product };
  return {
    error: variantCode
      ? `Variant Code ${variantCode} not found for item ${itemId}`
      : `Item ${itemId} not found.`,
  };
}

async function productsOfHub({ ids, storeNumber }: ProductsByIdRequest, api: RequestApi) {
  if (ids.length === 0) return { error: 'No item ids provided' };
  const { data: hub } = await fetchMenuHub(api, { storeNumber, occasion: cartOccasion(api) });
  if (!hub) return undefined;
  const products = hub.categories.flatMap((category) => category.products);
  return { data: products.filter(({ id }) => ids.includes(id)) };
}

/** The variant code is either on the choice itself or on one of the choices inside it. */
function hasVariant(groups: { modifiers: MenuModifier[] }[], variantCode: string) {
  return groups.some(({ modifiers }) =>
    modifiers.some((choice) =>
      choice.variantCode
        ? choice.variantCode === variantCode
        : choice.modifiers?.some((inner) => inner.variantCode === variantCode),
    ),
  );
}
