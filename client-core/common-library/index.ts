/*
 * The ordering core. "Korvu" in a name means the parent company's commerce platform, which now holds the carts, menus
 * and sessions. "Bvd" means Brevaro's own, older ordering service, which still does what the platform can't. Its
 * replacements for the platform's requests are in the folders named "legacy". `byBackEnd` chooses between the two for
 * each endpoint, and `builderThunks` for the lines of the builders.
 */

export * from './clientCoreTypes';
export * from './clientCoreUtils';

export { beginSession } from './store/beginSession';
export * from './store/coreConfigSlice';
export * from './store/coreState';
export * from './store/CoreProvider';
export { getStore, setStore, type CoreDispatch, type CoreStore } from './store/currentStore';
export * from './store/customerSlice';
export * from './store/dealBuilderSlice';
export * from './store/dealBuilderThunks';
export * from './store/fetchCoreConfig';
export * from './store/hooks';
export * from './store/makeStore';
export * from './store/orderSlice';
export { ownActionsOnly } from './store/ownActionsOnly';
export * from './store/pizzaBuilderSlice';
export * from './store/pizzaBuilderThunks';
export { ReduxStore } from './store/reduxStore';
export * from './store/rtkQueryErrorLogger';
export * from './store/wingsBuilderSlice';
export * from './store/wingsBuilderThunks';

export * from './network/customerApi';
export { endRequests } from './network/endRequests';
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
export * from './network/failures';
export { type RecordShape, soundPart } from './network/soundRecords';
export { storeShape } from './network/soundReply';
export { inTime, patience } from './network/inTime';
export { renewSession, type Renewal } from './network/renewSession';
export * from './network/requestTypes';
export { currentSession } from './network/session';
export * from './network/storeApi';
export * from './network/storeLocalizationApi';

export * from './menu/htmlToString';
export * from './menu/legacy/homepageApiFeaturedProducts';
export { menuApiConsolidatedGqlHub } from './menu/legacy/menuApiConsolidatedGqlHub';
export * from './menu/requests/getProductById';
export * from './menu/requests/menuApiCategory';
export * from './menu/requests/menuApiContentGatewayHub';
export * from './menu/requests/menuApiHub';
export * from './menu/requests/menuApiProduct';
export * from './menu/requests/menuApiUpsell';
export { wholeProducts } from './menu/wholeProducts';

export { isCartInDoubt } from './ordering/cart/lostChanges';
export * from './ordering/cart/sameOrder';
export * from './ordering/customer/customerApiAccount';
export * from './ordering/customer/customerApiAddress';
export * from './ordering/customer/customerApiOrder';
export * from './ordering/customer/customerApiPromotion';
export * from './ordering/customer/loyaltyApiAccount';
export * from './ordering/legacy/cartHelpers';
export * from './ordering/legacy/customerApiAuth';
export * from './ordering/legacy/customerApiFavorite';
export * from './ordering/legacy/orderApiSession';
export * from './ordering/legacy/storeApiOccasion';
export type { SoughtOrder } from './ordering/findSentOrder';
export * from './ordering/menuApiDealBuilder';
export * from './ordering/menuApiPizzaBuilder';
export * from './ordering/menuApiWingBuilder';
export * from './ordering/cart/orderApiCart';
export * from './ordering/orderApiOrder';
export * from './ordering/paymentApiTokenization';
export * from './ordering/storeApiInfo';
export * from './ordering/storeApiLocalization';
