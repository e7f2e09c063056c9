import { menuApiProduct } from 'client-core';
import { reportCampaign } from '#/analytics/reportCampaign';
import { endInTime } from '#/foundation/endInTime';
import { deepLinkHasValidProductID, getProductIDFromDeepLinkURL } from '#/foundation/products/productUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { whenIdle } from '#/foundation/whenIdle';
import {
  decodePart,
  isAttributionLink,
  isPromoLink,
  leadsSomewhere,
  pathOf,
  queryOf,
} from '#/navigation/linkParts';
import { appPrefix } from '#/navigation/linkRoutes';
import { setDeepLinkLoading, setDeferedDeepLink } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { needsCart } from './openAppLink';
import { CustomStore } from '../store/store';

const fallbackLink = `${appPrefix}*`;

/** How many links have been received. One that is still being checked doesn't open once there is another. */
let received = 0;

/**
 * Decides what to do with a link that reached the app: open it now, keep it until the menu has loaded, or, for a
 * product that the store doesn't sell, open the fallback screen.
 */
export async function onReceiveURL(url: string, open: (link: string) => void): Promise<void> {
  const { dispatch, getState } = CustomStore;
  reportCampaign(url);
  const isAttribution = isAttributionLink(url);
  const link = isAttribution ? `${appPrefix}${queryOf(url).get('deep_link_value')}` : pathOf(url);
  if (!leadsSomewhere(link)) return void dispatch(setDeepLinkLoading(false));

  received += 1;
  const number = received;
  const { appState, customer } = getState();
  // An attribution link only needs a session; without one, its screen would show nothing but errors.
  const isTooEarly = isAttribution ? !customer.authToken : appState.coldStart;
  const hasCart = orderSelectors.isLocalizedSelector(getState());
  if (isTooEarly || isPromoLink(link) || (needsCart(link) && !hasCart)) {
    dispatch(setDeferedDeepLink(link));
    dispatch(setDeepLinkLoading(false));
    // The menu opens the kept link once the customer has chosen a store.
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
    const isValid = !isProduct || (await isProductValid(decodePart(id).toUpperCase()));
    if (number === received) open(isValid ? link : fallbackLink);
  } catch (error) {
    open(fallbackLink);
    recordAppError({ file: 'Linking', location: 'onReceiveURL', message: error });
  } finally {
    // Waits until the transition that the link started has finished.
    if (number === received) whenIdle(() => dispatch(setDeepLinkLoading(false)));
  }
}

/** Whether the customer's store sells the product. Ids in links may be in lower case. */
async function isProductValid(itemId: string): Promise<boolean> {
  const { getProduct } = menuApiProduct.endpoints;
  const storeNumber = orderSelectors.storeNumberSelector(CustomStore.getState()) ?? '';
  const { data } = await endInTime(
    CustomStore.dispatch(getProduct.initiate({ itemId, storeNumber }, { subscribe: false })),
  );
  return data !== undefined && !data.outOfStock;
}
