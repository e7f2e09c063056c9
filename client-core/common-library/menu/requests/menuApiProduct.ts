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
  /** Of the legacy service only. */
  rules?: MenuRule[];
  /** The caller's own. */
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

/* Products come out of the menu hub; the legacy service answers where there is none. */

async function productOfHub(
  { itemId, storeNumber, variantCode, filterData }: ProductRequest,
  api: RequestApi,
) {
  const { data: hub } = await fetchMenuHub(api, { storeNumber, occasion: cartOccasion(api), filterData });
  if (!hub) return undefined;
  const product = hub.categories
    .flatMap(({ products }) => products)
    .filter(({ id }) => id === itemId)
    // Not taken apart: a product builds its options when they are first read.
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

/** A choice settles the variant itself, or the choices inside it do. */
function hasVariant(groups: { modifiers: MenuModifier[] }[], variantCode: string) {
  return groups.some(({ modifiers }) =>
    modifiers.some((choice) =>
      choice.variantCode
        ? choice.variantCode === variantCode
        : choice.modifiers?.some((inner) => inner.variantCode === variantCode),
    ),
  );
}
