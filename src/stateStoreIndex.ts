/** The app store as screens reach it. */
export { CART_NOT_LOCALIZED_ERROR_MESSAGE } from 'client-core';
export { isCartNotLocalizedErrorPayload } from '#/foundation/errorGuards';
export * from '#/features/checkout/checkoutStateSlice';
export { listenerMiddleware, startAppListening } from '#/shell/store/listenerMiddleware';
export { rootReducer } from '#/shell/store/rootReducer';
export { CustomStore, persistor } from '#/shell/store/store';
export { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
