/*
 * Turns customer actions into named analytics events and sends them through `sendEvent`.
 * `analyticsOf` builds the functions around a `getState`, which they call when an event happens,
 * and the hook merely supplies that of the app's store. Prices arrive in cents and leave in
 * dollars, either through the item converters or through `divideBy100`. Some functions return the
 * promise of the sending, so that callers can wait for it or handle its failure; others drop it.
 */
import type { MenuProduct, PizzaBuilderState } from 'client-core';
import { type AnalyticsItem, analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { type AnalyticsParameters, setDefaultEventParameters, setUserProperties } from '#/platform/analytics';
import { startPage } from '#/platform/sessionReplay';
import type { RootState } from '#/state/rootState';
import { useAppStore } from '#/state/storeHooks';
import { AnalyticsData } from './analyticsTerms';
import { sendEvent } from './sendEvent';

const { divideBy100 } = stringUtils;
/**
 * These are called without `analyticsUtils` in front, some of them as callbacks, so they must not
 * depend on `this`.
 */
const {
  getDealDescription,
  transformCartItemToFirebaseAnalyticsItem,
  transformModifiersToFirebaseAnalyticsItem,
  transformPartialProductToFirebaseAnalyticsItem,
  transformPizzaBuilderToFirebaseAnalyticsItem,
  transformProductsToFirebaseAnalyticsItem,
  transformProductToFirebaseAnalyticsItem,
} = analyticsUtils;

/**
 * Taken from the converter, so that what callers may pass follows what it accepts.
 */
type PartialProduct = Parameters<typeof transformPartialProductToFirebaseAnalyticsItem>[0];

/**
 * Derived from the returned object: a function added there becomes part of the type by itself.
 */
export type Analytics = ReturnType<typeof analyticsOf>;

/** Reports what the customer does. Reads the store when an event happens, so it never causes a render. */
export function useAnalytics(): Analytics {
  const { getState } = useAppStore();
  // Nothing here keeps the functions the same between renders, so effects shouldn't list them as
  // dependencies.
  return analyticsOf(getState);
}

/** For code outside components. */
export function analyticsOf(getState: () => RootState) {
  // Without `replayParameters`, `sendEvent` falls back to `parameters` for session replay too.
  const log = (name: string, parameters?: AnalyticsParameters, replayParameters?: AnalyticsParameters) =>
    sendEvent(getState, name, parameters, replayParameters);

  /** Makes a function that reports an event with the given parameters. */
  const event = (name: string) => (parameters: AnalyticsParameters) => log(name, parameters);

  /** The same, with separate parameters for session replay. */
  const orderEvent =
    (name: string) => (parameters: AnalyticsParameters, replayParameters: AnalyticsParameters) =>
      log(name, parameters, replayParameters);

  // The value is the price of the first item alone, even if several are viewed, and is undefined
  // for an empty list. Items are already converted to dollars, so it must not be divided again.
  const logViewItem = ({ items, deal_name, deal_id }: ViewedItems) =>
    log('view_item', {
      currency: 'USD',
      items,
      value: items[0]?.price,
      ...dealParameters(deal_name, deal_id),
    });

  return {
    logSignIn: () => {
      // The state is read right here, so the guest flag must already be up to date when this is
      // called.
      void log('login', { method: getState().customer.isGuest ? 'guest' : 'korvu auth' });
    },
    logSignOut: () => {
      void log('logout');
    },
    logScreenView: (parameters: AnalyticsParameters & { screen_name: string }) => {
      // The page is started before the event is sent, so the event's replay record comes after the
      // start of its page.
      startPage(parameters.screen_name);
      void log('screen_view', parameters);
    },
    logSearch: (parameters: AnalyticsParameters) => {
      void log('search', parameters);
    },
    logSelectStore: (parameters: AnalyticsParameters) => {
      void log('select_store', parameters);
    },
    logViewSearchResults: (parameters: AnalyticsParameters) => {
      void log('view_search_results', parameters);
    },
    logViewCart: () => {
      // Without a cart, the event still goes out, with no items and a value of 0.
      const { cart } = getState().order;
      startPage('Cart');
      void log('view_cart', {
        currency: 'USD',
        items: (cart?.items ?? []).map(transformCartItemToFirebaseAnalyticsItem),
        value: divideBy100(cart?.total ?? 0),
      });
    },

    logAddToCart: event('add_to_cart'),
    logAddPizzaToCart: async (pizza: PizzaBuilderState, dealName?: string, dealId?: string) => {
      try {
        // The `await` is needed: without it, a failed sending would get past the `catch` below.
        await log('add_to_cart', {
          currency: 'USD',
          items: [transformPizzaBuilderToFirebaseAnalyticsItem(pizza)],
          value: divideBy100(pizza.price),
          ...dealParameters(dealName, dealId),
        });
      } catch (error) {
        recordAppError({ file: 'useFirebaseAnalytics', location: 'logAddPizzaToCart', message: error });
        // The failure is recorded and then passed on, so callers still have to handle the
        // rejection. The original error stays available as `cause`.
        throw new Error(`Error logging add pizza to cart event: ${String(error)}`, { cause: error });
      }
    },
    /** The wings that are being built, unless others are given. */
    logAddWingsToCart: async (dealName?: string, dealId?: string, wings = getState().wingBuilder) => {
      const { selectedWings, additionalOptions = [] } = wings;
      // Without chosen wings nothing is sent, even if there are extras.
      if (!selectedWings) return;
      // Adds up whole cents and divides once at the end, which avoids summing rounded fractions:
      // 899 + 99 + 99 = 1097 gives 10.97. An item without a price counts as 0.
      const cents = [selectedWings, ...additionalOptions].reduce((sum, { price = 0 }) => sum + price, 0);
      await log('add_to_cart', {
        currency: 'USD',
        items: [
          transformProductToFirebaseAnalyticsItem(selectedWings),
          ...transformModifiersToFirebaseAnalyticsItem(additionalOptions),
        ],
        value: divideBy100(cents),
        ...dealParameters(dealName, dealId),
      });
    },
    // Takes the price in cents; a product without one is reported with a value of 0.
    logAddDealToCart: (product: PartialProduct) =>
      log('add_to_cart', {
        currency: 'USD',
        items: [transformPartialProductToFirebaseAnalyticsItem(product)],
        value: divideBy100(product.price ?? 0),
      }),

    logSelectItem: event('select_item'),
    /** Reports a press on a product in a list. */
    logSelectProduct: (
      product: PartialProduct,
      item_list_name: string,
      parameters: AnalyticsParameters = {},
    ) =>
      log('select_item', {
        items: [transformPartialProductToFirebaseAnalyticsItem(product)],
        item_list_name,
        ...parameters,
      }),
    logSelectPromotion: event('select_promotion'),
    logViewPromotion: event('view_promotion'),
    logViewItem,
    logViewPizzaBuilder: (pizza: PizzaBuilderState, deal_name?: string, deal_id?: string) =>
      logViewItem({ items: [transformPizzaBuilderToFirebaseAnalyticsItem(pizza)], deal_name, deal_id }),
    // All wings are listed as items, but the value is the price of the first.
    logViewWingsBuilder: (wings: MenuProduct[], deal_name?: string, deal_id?: string) =>
      logViewItem({ items: transformProductsToFirebaseAnalyticsItem(wings), deal_name, deal_id }),
    /** `value` in cents. */
    logCustomizeItem: (parameters: AnalyticsParameters & { value: number }) =>
      log('customize_item', { ...parameters, value: divideBy100(parameters.value) }),
    logViewItemList: event('view_item_list'),

    logBeginCheckout: event('begin_checkout'),
    logAddPaymentInfo: event('add_payment_info'),
    logPurchase: orderEvent('purchase'),
    logOrderSubmitted: orderEvent('order_submitted'),
    logOrderFailed: orderEvent('order_failed'),

    // The event name is used as given, so the caller has to shape it beforehand.
    logOptimizelyExposureEvent: ({ eventName, params }: { eventName: string; params: AnalyticsParameters }) =>
      log(eventName, params),
    setDefaultEventParameters,
    setUserProperties,
    AnalyticsData,
  };
}

type ViewedItems = { items: AnalyticsItem[]; deal_name?: string; deal_id?: string };

/**
 * For "Game Day" and "D1" the description is "Game Day (D1)". Callers spread the result last, so
 * it would replace keys of the same name.
 */
const dealParameters = (deal_name?: string, deal_id?: string) => ({
  deal_name,
  deal_id,
  deal_description: getDealDescription(deal_name, deal_id),
});
