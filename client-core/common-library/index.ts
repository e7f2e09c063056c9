export * from './clientCoreTypes';
export * from './clientCoreUtils';

export * from './store/coreConfigSlice';
export * from './store/coreState';
export * from './store/CoreProvider';
export * from './store/currentStore';
export * from './store/customerSlice';
export * from './store/fetchCoreConfig';
export * from './store/hooks';
export * from './store/makeStore';
export * from './store/orderSlice';
export * from './store/reduxStore';
export * from './store/rtkQueryErrorLogger';

export * from './network/customerApi';
export * from './network/environments';
export * from './network/homepageApi';
export * from './network/korvuApi';
export * from './network/korvuApiAuth';
export * from './network/loyaltyApi';
export * from './network/menuApi';
export * from './network/menuApiContentGateway';
export * from './network/orderApi';
export * from './network/orderSessionApi';
export * from './network/paymentApi';
export * from './network/requestTypes';
export * from './network/storeApi';
export * from './network/storeLocalizationApi';

export * from './menu/htmlToString';
export * from './menu/requests/getProductById';
export * from './menu/requests/homepageApiFeaturedProducts';
export * from './menu/requests/menuApiCategory';
export * from './menu/requests/menuApiContentGatewayHub';
export * from './menu/requests/menuApiHub';
export * from './menu/requests/menuApiProduct';
export * from './menu/requests/menuApiUpsell';

export * from './ordering/cartHelpers';
export * from './ordering/orderApiCart';
export * from './ordering/orderApiOrder';
export * from './ordering/orderApiSession';
export * from './ordering/paymentApiTokenization';
export * from './ordering/storeApiInfo';
export * from './ordering/storeApiLocalization';
export * from './ordering/storeApiOccasion';
