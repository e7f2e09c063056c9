import { configureStore } from '@reduxjs/toolkit';
import {
  DealBuilderActions,
  defaultStoreConfig,
  menuApi,
  menuApiContentGateway,
  ownActionsOnly,
  setStore,
} from 'client-core';
import { FLUSH, PAUSE, PERSIST, persistStore, PURGE, REGISTER, REHYDRATE } from 'redux-persist';
import { brevaroAuthApi } from '#/features/account/session/brevaroAuthApi';
import { brazeApi } from '#/features/marketing/brazeApi';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { apiErrorLogger } from './apiErrorLogger';
import { listenerMiddleware } from './listenerMiddleware';
import { rootReducer } from './rootReducer';
import { unauthorizedErrorMiddleware } from './unauthorizedErrorMiddleware';

/**
 * State that holds menus or parts of them. They have megabytes, and the development checks would crawl through them at
 * every action.
 */
const withMenus = [
  menuApi.reducerPath,
  menuApiContentGateway.reducerPath,
  'pizzaBuilder',
  'wingBuilder',
  'dealBuilder',
  'order.pizzaHistory',
  'order.wingHistory',
  'order.dealHistory',
];

/** Actions that contain menus or deals. Crawling through one would also build the choices of all its products. */
const withProducts = [
  `${menuApi.reducerPath}/executeQuery/fulfilled`,
  `${menuApiContentGateway.reducerPath}/executeQuery/fulfilled`,
  DealBuilderActions.setDeal.type,
];

export const CustomStore = configureStore({
  reducer: rootReducer,
  devTools: false,
  // The core brings the default set a second time, without checks.
  duplicateMiddlewareCheck: false,
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({
      immutableCheck: { warnAfter: 200, ignoredPaths: withMenus },
      serializableCheck: {
        warnAfter: 200,
        ignoredPaths: withMenus,
        ignoredActions: [...withProducts, FLUSH, REHYDRATE, PAUSE, PERSIST, PURGE, REGISTER],
      },
    })
      .prepend(listenerMiddleware.middleware)
      .concat(defaultStoreConfig.middleware(getDefaultMiddleware))
      .concat(
        ownActionsOnly(brevaroAuthApi),
        ownActionsOnly(brazeApi),
        ownActionsOnly(newProductsAPI),
        apiErrorLogger,
        unauthorizedErrorMiddleware,
      ),
});

export const persistor = persistStore(CustomStore);

setStore(CustomStore);
