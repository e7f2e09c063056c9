/** The same hosts as in the core's environments. Without settings, requests go to the page's own host. */
export const Environments = {
  Staging: process.env.EXPO_PUBLIC_CORE_STAGING_HOST || '',
  Production: process.env.EXPO_PUBLIC_CORE_PRODUCTION_HOST || '',
} as const;

const stagingIdentity = process.env.EXPO_PUBLIC_CORE_STAGING_IDENTITY_HOST || '';
const productionIdentity = process.env.EXPO_PUBLIC_CORE_PRODUCTION_IDENTITY_HOST || '';

/** Paths on the services' host, or full addresses. A `*` stands for an id or a code. */
export const Endpoints = {
  AddCartItem: '/ordering-gateway/carts/items',
  AddCartItemPromotion: '/ordering-gateway/carts/promocode/*',
  CreateCustomerCart: '/ordering-gateway/carts',
  UpdateCartRecipient: '/ordering-gateway/carts/recipient',
  CustomerInfo: '/customer-gateway/v1/customer',
  CustomerLookup: '/customer-gateway/v1/customer/lookup',
  GetCart: '/ordering-gateway/carts',
  GetMenu: '/content-gateway/stores/*/menu',
  GraphQL: '/consolidated-gql/query',
  GuestAuthStaging: `${stagingIdentity}/v1/oidc/oauth2/token`,
  GuestAuthProd: `${productionIdentity}/v1/oidc/oauth2/token`,
  LoyaltyInfo: '/ordering-gateway/customer/loyalty',
  OrderStatus: '/bvdapi/v2/orders/*/status',
  PlaceCustomerOrder: '/ordering-gateway/orders',
  PriceCart: '/ordering-gateway/carts/*/price',
  StoreInfo: '/bvdapi/v2/stores/*',
  StoreSearch: '/bvdapi/v2/stores/search',
  UpdateCartItem: '/ordering-gateway/carts/items',
  UpdateTip: '/ordering-gateway/carts/tip',
  KorvuGuestSignIn: '/bvdapi/v1/korvu-guest',
  KorvuSignInStaging: 'https://ordering.staging.korvu.com/v1/oidc/',
  KorvuSignInProd: 'https://www.brevaro.com/v1/oidc/',
} as const;

/** The server's method for registering each route. */
export const MethodForEndpoint = {
  AddCartItem: 'post',
  AddCartItemPromotion: 'post',
  CreateCustomerCart: 'post',
  UpdateCartRecipient: 'put',
  CustomerInfo: 'get',
  CustomerLookup: 'post',
  GetCart: 'get',
  GetMenu: 'get',
  GuestAuthStaging: 'post',
  GuestAuthProd: 'post',
  LoyaltyInfo: 'get',
  OrderStatus: 'get',
  PlaceCustomerOrder: 'post',
  PriceCart: 'get',
  StoreInfo: 'get',
  StoreSearch: 'post',
  UpdateCartItem: 'put',
  UpdateTip: 'put',
  KorvuGuestSignIn: 'post',
} as const satisfies Partial<Record<keyof typeof Endpoints, MockMethod>>;

export type MockMethod = 'get' | 'post' | 'put';

/** Maps both ways: `Platform[0]` is "Mobile". */
export const Platform = { Mobile: 0, Web: 1, 0: 'Mobile', 1: 'Web' } as const;
export type Platform = 0 | 1;
