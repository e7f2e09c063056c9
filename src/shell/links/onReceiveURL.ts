import { menuApiProduct } from 'client-core';
import { errorRecord } from '#/foundation/errorRecord';
import { recordAppError } from '#/foundation/errorReporting';
import { deepLinkHasValidProductID, getProductIDFromDeepLinkURL } from '#/foundation/productUtils';
import { whenIdle } from '#/foundation/whenIdle';
import { logCampaign } from '#/platform/analytics';
import { setDeepLinkLoading, setDeferedDeepLink } from '#/shell/store/appStateSlice';
import orderSelectors from '#/shell/store/orderSelectors';
import { CustomStore } from '#/shell/store/store';
import { appPrefix } from './linkRoutes';
import { isPromoLink } from './promoLink';

const fallbackLink = `${appPrefix}*`;

/**
 * Looks at a link that reached the app, and gives `open` what may be opened: at once, held until the menu has loaded,
 * or, for a product that the store can't sell, the way back to the menu.
 */
export async function onReceiveURL(url: string, open: (link: string) => void): Promise<void> {
  const { dispatch, getState } = CustomStore;
  const [path = '', query = ''] = splitAtQuery(url);
  const parameters = new URLSearchParams(query);
  if (url.includes('utm_')) handleUTMData(parameters);
  if (parameters.get('af_deeplink') === 'true') {
    open(transformAppsFlyerDeepLink(parameters));
    dispatch(setDeepLinkLoading(false));
    return;
  }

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
    open(!isProduct || (await isProductValid(id)) ? path : fallbackLink);
  } catch (error) {
    open(fallbackLink);
    recordAppError({ file: 'Linking', location: 'onReceiveURL', message: errorRecord(error) });
  } finally {
    // Not under the transition that the link has started.
    whenIdle(() => dispatch(setDeepLinkLoading(false)));
  }
}

function splitAtQuery(url: string) {
  const at = url.indexOf('?');
  return at < 0 ? [url] : [url.slice(0, at), url.slice(at + 1)];
}

/** Tells analytics which campaign brought the customer. */
function handleUTMData(parameters: URLSearchParams): void {
  const read = (name: string) => parameters.get(name) || undefined;
  const [source, medium, campaign] = [read('utm_source'), read('utm_medium'), read('utm_campaign')];
  if (!source || !medium || !campaign) return;
  const [content, term, aclid] = [read('utm_content'), read('utm_term'), read('utm_id')];
  void logCampaign({
    source,
    medium,
    campaign,
    ...(content && { content }),
    ...(term && { term }),
    ...(aclid && { aclid }),
  });
}

function transformAppsFlyerDeepLink(parameters: URLSearchParams): string {
  return `${appPrefix}${parameters.get('deep_link_value')}`;
}

/** Whether the customer's store has the product. */
async function isProductValid(encodedId: string): Promise<boolean> {
  try {
    const request = {
      itemId: decodeURIComponent(encodedId),
      storeNumber: orderSelectors.storeIdSelector(CustomStore.getState()) ?? '',
    };
    const { getProduct } = menuApiProduct.endpoints;
    const { data } = await CustomStore.dispatch(getProduct.initiate(request, { subscribe: false }));
    return data !== undefined && !data.outOfStock;
  } catch (error) {
    recordAppError({ file: 'Linking', location: 'getProductInfo', message: errorRecord(error) });
    return false;
  }
}
