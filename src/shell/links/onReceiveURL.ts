import { menuApiProduct } from 'client-core';
import { reportCampaign } from '#/analytics/reportCampaign';
import { endInTime } from '#/foundation/endInTime';
import { deepLinkHasValidProductID, getProductIDFromDeepLinkURL } from '#/foundation/products/productUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { whenIdle } from '#/foundation/whenIdle';
import { decodePart, isPromoLink, leadsSomewhere, pathOf, queryOf } from '#/navigation/linkParts';
import { appPrefix } from '#/navigation/linkRoutes';
import { CustomStore } from '#/shell/store/store';
import { setDeepLinkLoading, setDeferedDeepLink } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { needsCart } from './openAppLink';

const fallbackLink = `${appPrefix}*`;

/**
 * Looks at a link that reached the app, and gives `open` what may be opened: at once, held until the menu has loaded,
 * or, for a product that the store can't sell, the way back to the menu.
 */
export async function onReceiveURL(url: string, open: (link: string) => void): Promise<void> {
  const { dispatch, getState } = CustomStore;
  reportCampaign(url);
  const query = queryOf(url);
  const isAttribution = query.get('af_deeplink') === 'true';
  const link = isAttribution ? `${appPrefix}${query.get('deep_link_value')}` : pathOf(url);
  if (!leadsSomewhere(link)) return void dispatch(setDeepLinkLoading(false));

  const { appState, customer } = getState();
  // An attribution link waits for nothing but a session: without one its screen would have nothing to show but errors.
  const isTooEarly = isAttribution ? !customer.authToken : appState.coldStart;
  const hasCart = orderSelectors.isLocalizedSelector(getState());
  if (isTooEarly || isPromoLink(link) || (needsCart(link) && !hasCart)) {
    dispatch(setDeferedDeepLink(link));
    dispatch(setDeepLinkLoading(false));
    // The menu follows it, once the customer has chosen a store.
    const home = customer.authToken ? 'landing/home' : 'landing/registration';
    if (!appState.coldStart) open(appPrefix + (hasCart ? 'menu' : home));
    return;
  }
  if (isAttribution) {
    open(link);
    dispatch(setDeepLinkLoading(false));
    return;
  }

  dispatch(setDeepLinkLoading(true));
  try {
    const id = getProductIDFromDeepLinkURL(link);
    const isProduct = deepLinkHasValidProductID(link) || id === '';
    open(!isProduct || (await isProductValid(decodePart(id).toUpperCase())) ? link : fallbackLink);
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
  const storeNumber = orderSelectors.storeNumberSelector(CustomStore.getState()) ?? '';
  const { data } = await endInTime(
    CustomStore.dispatch(getProduct.initiate({ itemId, storeNumber }, { subscribe: false })),
  );
  return data !== undefined && !data.outOfStock;
}
