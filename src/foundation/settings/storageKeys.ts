/** Keys of the app's own storage. */
export const Key = {
  address: 'address',
  authToken: 'authToken',
  biometryMaximumDetected: 'biometryMaximumDetected',
  credentials: 'credentials',
  env: 'env',
  favoriteItems: 'favoriteItems',
  favoriteOrder: 'favoriteOrder',
  favoriteStore: 'favoriteStore',
  localizationInfo: 'localizationInfo',
  previousStore: 'previousStore',
  deferredDeepLink: 'deferredDeepLink',
  roktViewedOrderId: 'roktViewedOrderId',
} as const;
export type Key = (typeof Key)[keyof typeof Key];
