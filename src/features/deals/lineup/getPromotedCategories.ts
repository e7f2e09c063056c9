/*
 * Asks for the store's menu under a promotion once, without staying subscribed, and keeps the
 * categories that have products to show.
 */
import { Categories, menuApiHub, type PromotionDefinitionFilter } from 'client-core';
import orderSelectors from '#/state/orderSelectors';
import type { AppDispatch, RootState } from '#/state/rootState';

/** The store's products for a promotion, by category, for the lineup screen. */
export const getPromotedCategories =
  (promotionDefinition: PromotionDefinitionFilter, occasion: string) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const storeNumber = orderSelectors.storeNumberSelector(getState()) ?? '';
    const { data, error } = await dispatch(
      menuApiHub.endpoints.getMenuHub.initiate(
        { storeNumber, occasion, promotionDefinition },
        { subscribe: false },
      ),
    );
    // After a failed request there is no data, and the list is empty.
    const categories = (data?.categories ?? []).filter(
      ({ id, products }) => products.length > 0 && id !== Categories.LINEUP && id !== Categories.PARTYOFONE,
    );
    // The error goes along so that the caller can tell a failure from a promotion without
    // products.
    return { categories, error };
  };
