import { menuApiProduct } from 'client-core';
import { reportCampaign } from '#/analytics/reportCampaign';
import { deepLinkHasValidProductID, getProductIDFromDeepLinkURL } from '#/foundation/products/productUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { whenIdle } from '#/foundation/whenIdle';
import { decodePart, isPromoLink, pathOf, queryOf } from '#/navigation/linkParts';
import { appPrefix } from '#/navigation/linkRoutes';
import { CustomStore } from '#/shell/store/store';
import { setDeepLinkLoading, setDeferedDeepLink } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';

const fallbackLink = `${appPrefix}*`;

/**
 * Looks at a link that reached the app, and gives `open` what may be opened: at once, held until the menu has loaded,
 * or, for a product that the store can't sell, the way back to the menu.
 */
export async function onReceiveURL(url: string, open: (link: string) => void): Promise<void> {
  const { dispatch, getState } = CustomStore;
  reportCampaign(url);
  const query = queryOf(url);
  if (query.get('af_deeplink') === 'true') {
    const link = `${appPrefix}${query.get('deep_link_value')}`;
    // Without a session its screen would have nothing to show but errors.
    if (getState().customer.authToken) open(link);
    else dispatch(setDeferedDeepLink(link));
    dispatch(setDeepLinkLoading(false));
    return;
  }

  const path = pathOf(url);
  if (!path.startsWith(appPrefix)) return;
  const { coldStart } = getState().appState;
  if (coldStart || isPromoLink(path)) {
    dispatch(setDeferedDeepLink(path));
    // The menu applies the code.
    if (!coldStart) open(`${appPrefix}menu`);
    return;
  }

  dispatch(setDeepLinkLoading(true));
  try {
    const id = getProductIDFromDeepLinkURL(path);
    const isProduct = deepLinkHasValidProductID(path) || id === '';
    open(!isProduct || (await isProductValid(decodePart(id).toUpperCase())) ? path : fallbackLink);
  } catch (error) {
    open(fallbackLink);
    recordAppError({ file: 'Linking', location: 'onReceiveURL', message: error });
  } finally {
    // Not under the transition that the link has started.
    whenIdle(() => dispatch(setDeepLinkLoading(false)));
  }
}

/** Whether the customer's store has the product; links may write its id in small letters, as the routes know. */
async function isProductValid(itemId: string): Promise<boolean> {
  const { getProduct } = menuApiProduct.endpoints;
  const storeNumber = orderSelectors.storeIdSelector(CustomStore.getState()) ?? '';
  const { data } = await CustomStore.dispatch(
    getProduct.initiate({ itemId, storeNumber }, { subscribe: false }),
  );
  return data !== undefined && !data.outOfStock;
}
