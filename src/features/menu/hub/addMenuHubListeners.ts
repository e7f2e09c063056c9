import { menuApiContentGatewayHub, menuApiHub } from 'client-core';
import type { MenuHubFilterData } from '#/features/product-cards/menuHubRecords';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import type { StartAppListening } from '#/state/startAppListening';
import { formatMenuDataAndCreateMenuHubSections } from './createMenuHubSections';
import { MenuStateActions } from './menuStateSlice';

/** Rebuilds the menu's sections whenever a menu hub is loaded, whichever screen requested it. */
export function addMenuHubListeners(startListening: StartAppListening) {
  const { getMenuHub } = menuApiHub.endpoints;
  /** The cache key of the request that the sections were built from. */
  let builtFrom: string | undefined;

  startListening({
    predicate: (action) => {
      if (getMenuHub.matchFulfilled(action)) return true;
      // A request answered from the cache ends like this. After returning to an earlier store, the sections would still
      // be those of the other one.
      return (
        getMenuHub.matchRejected(action) &&
        action.meta.condition === true &&
        action.meta.arg.queryCacheKey !== builtFrom
      );
    },
    effect: (action, { dispatch, getState }) => {
      if (!getMenuHub.matchFulfilled(action) && !getMenuHub.matchRejected(action)) return;
      const { originalArgs: request, queryCacheKey } = action.meta.arg;
      // These hubs only contain the products of a promotion.
      if (request.promotionDefinition) return;

      const state = getState();
      const { data: menuHub } = getMenuHub.select(request)(state);
      if (!menuHub) return;
      const { getNewProducts, getQuickAddDeals } = newProductsAPI.endpoints;
      try {
        const hub = formatMenuDataAndCreateMenuHubSections({
          menuJson: menuApiContentGatewayHub.endpoints.getMenu.select(request.storeNumber)(state).data,
          menuHub,
          newProducts: getNewProducts.select()(state).data,
          quickAddDealIds: getQuickAddDeals.select()(state).data,
          filterData: request.filterData as MenuHubFilterData | undefined,
          isPreviewMode: state.coreConfig.isPreviewMode,
          occasion: state.appState.occasion,
        });
        dispatch(MenuStateActions.setMenuHub(hub));
        builtFrom = queryCacheKey;
      } catch (error) {
        recordAppError({ file: 'addMenuHubListeners', location: 'getMenuHub', message: error });
      }
    },
  });
}
