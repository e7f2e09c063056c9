import { customerApiAccount, getStore, isSessionRefused, renewSession } from 'client-core';
import type { PaymentViewOptions } from 'payment-sdk';
import { device, getDeviceId } from '#/platform/device';
import { buildKeys } from '#/platform/settings';
import { WebPage } from '#/platform/webPage';
import customerSelectors from '#/state/customerSelectors';
import orderSelectors from '#/state/orderSelectors';
import type { RootState } from '#/state/rootState';

const { ENV, KORVU_ECOM_API_URL_OVERRIDE, WEBSITE_URL } = buildKeys;

/** The props that all payment sessions of the app share, based on the current state. */
export function korvuFormSharedProps({ forceGuestForm = false } = {}) {
  const state = getStore().getState() as RootState;
  const isGuest = customerSelectors.isGuestSelector(state) || forceGuestForm;
  return {
    WebPage,
    device: { model: device.model, getId: getDeviceId },
    renewAccessToken,
    orgId: 'bv_us',
    paymentMethods: ['BANK_CARD'],
    appType: 'solvane',
    accessToken: customerSelectors.authTokenSelector(state),
    pageType: isGuest ? 'GUEST_CHECKOUT' : 'USER_CHECKOUT',
    storeNumber: orderSelectors.storeNumberSelector(state),
    origin: /^https?:[/][/][^/]+/.exec(WEBSITE_URL)?.[0],
    debug: false,
    environment: ENV === 'development' ? 'dev' : ENV,
    createPersistentToken: true,
    apiUrlOverride: ENV === 'production' ? KORVU_ECOM_API_URL_OVERRIDE : undefined,
  } satisfies PaymentViewOptions;
}

/** Renews the session's token together with all other requests. */
export async function renewAccessToken(refused: string): Promise<string | undefined> {
  const { data, error } = await renewSession(getStore(), refused);
  // The payment service's errors don't pass through the store. Sending one of the app's own requests makes it ask the
  // customer to sign in again.
  if (isSessionRefused(error)) {
    const { customerInfo } = customerApiAccount.endpoints;
    void getStore().dispatch(customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }));
  }
  return data;
}
