/*
 * Builds the route descriptions that the mock server registers. The exported functions pair a
 * method and an address with a canned record, which a caller can replace with its own data or with
 * a complete response, and can delay. Most of them come from `factory`, which looks up the route
 * and the record by key, and all of them end in `handler`, which decides between the caller's
 * reply and the canned one.
 */
import type { Response } from 'miragejs';
import { Endpoints, MethodForEndpoint, type MockMethod } from './endpoints';
import { isEndpointResponse } from './guards';
import { MockData } from './mockData';

/** A route that gives the same answer to every request. */
export type MockHandler = {
  method: MockMethod;
  url: string;
  data: object;
  /** Milliseconds before the answer. */
  timing?: number;
  /** Served instead of the data. */
  customResponse?: Response;
};

/**
 * The falsy members let a caller skip the reply and still set the timing, as in
 * `addCartItemHandler(null, 50)`.
 */
type Reply = object | null | false | '';

export const addCartItemHandler = factory('AddCartItem', 'addCartItemTollanPizzaCarryoutStore311016');
export const createCustomerCartHandler = factory(
  'CreateCustomerCart',
  'createCustomerCartCarryoutStore311016',
);
export const customerInfoHandler = factory('CustomerInfo', 'customerInfoGuest');
export const getCartHandler = factory('GetCart', 'getCartTollanPizzaCarryoutStore311016');
export const getMenuHandler = factory('GetMenu', 'getMenuStore311016');
export const loyaltyInfoHandler = factory('LoyaltyInfo', 'loyaltyInfo166PointsExpires2030');
export const orderStatusHandler = factory('OrderStatus', 'orderStatusStore317022TollanPizza');
export const placeCustomerOrderHandler = factory(
  'PlaceCustomerOrder',
  'placeCustomerOrderTollanPizzaCarryoutStore311016',
);
export const storeInfoHandler = factory('StoreInfo', 'storeInfo311016');
export const storeSearchHandler = factory('StoreSearch', 'storeSearchZip75024Carryout');
export const updateCartItemHandler = factory('UpdateCartItem', 'getCartTollanPizzaCarryoutStore311016');
export const updateCartRecipientHandler = factory(
  'UpdateCartRecipient',
  'updateCartRecipientCarryoutStore311016',
);
export const updateTipHandler = factory('UpdateTip', 'updateTipWithTipCarryoutStore311016');
export const korvuGuestSignInHandler = factory('KorvuGuestSignIn', 'korvuGuestSignIn');

/** `reply` can be a price in cents. */
export function priceCartHandler(reply?: number | Response | null, timing?: number): MockHandler {
  // A price of 0 counts as no price, so the canned one stays: 2500 gives `{ price: 2500 }`, but 0
  // gives `{ price: 1839 }`.
  const price = typeof reply === 'number' && reply ? { price: reply } : null;
  return handler(
    MethodForEndpoint.PriceCart,
    Endpoints.PriceCart,
    MockData.priceCart1839,
  )(isEndpointResponse(reply) ? reply : price, timing);
}

export const korvuSignInHandler = handler('post', Endpoints.KorvuSignInStaging, MockData.korvuSignInStaging);

/**
 * This and `handler` must stay function declarations. They are hoisted, so the constants above can
 * call them while the module loads.
 */
function factory(endpoint: keyof typeof MethodForEndpoint, canned: keyof typeof MockData) {
  return handler(MethodForEndpoint[endpoint], Endpoints[endpoint], MockData[canned]);
}

function handler(method: MockMethod, url: string, canned: object) {
  // An empty object is truthy and therefore replaces the canned data. A complete response leaves
  // the canned data in place and travels beside them. Keys that aren't set are left out, but a
  // timing of 0 is kept.
  return (reply?: Reply, timing?: number): MockHandler => ({
    method,
    url,
    data: reply && !isEndpointResponse(reply) ? reply : canned,
    ...(timing !== undefined && { timing }),
    ...(isEndpointResponse(reply) && { customResponse: reply }),
  });
}
