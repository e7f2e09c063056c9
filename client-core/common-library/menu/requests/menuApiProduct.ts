import { cartOccasion, fetchMenuHub } from './menuRequests';
import type { MenuModifier, MenuProduct, MenuRule } from '../../model/menu';
import { menuApi } from '../../network/menuApi';
import { coreState } from '../../network/requestTypes';
import { generateProductsByIdListQuery, getProductQuery, gqlRequest, gqlStoreId } from '../legacy/documents';
import { applyProductRules, applyProductRulesById } from '../legacy/productRules';
import type { GqlReply, ProductData, ProductsByIdData } from '../legacy/schema';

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

/* On the commerce platform products come out of the menu hub; the legacy service answers where there is none. */

export const menuApiProduct = menuApi.injectEndpoints({
  endpoints: (builder) => ({
    getProduct: builder.query<MenuProduct, ProductRequest>({
      queryFn: async ({ itemId, storeNumber, variantCode, rules = [], filterData }, api, _options, send) => {
        if (coreState(api).coreConfig.isKorvuEcomm) {
          const occasion = cartOccasion(api);
          const hubRequest = { storeNumber, occasion, removeBundleVariants: true, filterData };
          const { data: hub } = await fetchMenuHub(api, hubRequest);
          if (hub) {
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
        }
        const { data, error } = await send(
          gqlRequest('getProduct', getProductQuery, { itemID: itemId, storeID: gqlStoreId(storeNumber) }),
        );
        return error ? { error } : { data: applyProductRules(data as GqlReply<ProductData>, rules) };
      },
    }),

    getProductsById: builder.query<MenuProduct[], ProductsByIdRequest>({
      queryFn: async ({ ids, storeNumber, rules = [] }, api, _options, send) => {
        if (ids.length === 0) return { error: 'No item ids provided' };
        if (coreState(api).coreConfig.isKorvuEcomm) {
          const hubRequest = { storeNumber, occasion: cartOccasion(api), removeBundleVariants: true };
          const { data: hub } = await fetchMenuHub(api, hubRequest);
          if (hub) {
            const products = hub.categories.flatMap((category) => category.products);
            return { data: products.filter(({ id }) => ids.includes(id)) };
          }
        }
        const { data, error } = await send(
          gqlRequest('getProductsById', generateProductsByIdListQuery(ids), {
            storeID: gqlStoreId(storeNumber),
          }),
        );
        if (error) return { error };
        const items = Object.values((data as GqlReply<ProductsByIdData>).data.store.menu);
        return { data: items.map((item) => applyProductRulesById(item, rules)) };
      },
    }),
  }),
});

export const { useGetProductQuery, useGetProductsByIdQuery } = menuApiProduct;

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
