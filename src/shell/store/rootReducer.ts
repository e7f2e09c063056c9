import { combineReducers } from '@reduxjs/toolkit';
import { defaultStoreConfig } from 'client-core';
import { persistReducer } from 'redux-persist';
import { brevaroAuthApi } from '#/features/account/session/brevaroAuthApi';
import { CheckoutStateReducer, CheckoutStateSlice } from '#/features/checkout/checkoutStateSlice';
import { brazeApi } from '#/features/loyalty/brazeApi';
import { BrazeReducer, brazeSlice } from '#/features/loyalty/brazeSlice';
import { MenuReducer, menuStateSlice } from '#/features/menu/hub/menuStateSlice';
import { newProductsAPI } from '#/features/menu/hub/newProductsAPI';
import { AppStateReducer, AppStateSlice } from '#/state/appStateSlice';
import { persistAppStateConfig } from './appStatePersistence';

export const rootReducer = combineReducers({
  ...defaultStoreConfig.reducer,
  [brazeApi.reducerPath]: brazeApi.reducer,
  [newProductsAPI.reducerPath]: newProductsAPI.reducer,
  [brevaroAuthApi.reducerPath]: brevaroAuthApi.reducer,
  [AppStateSlice.name]: persistReducer(persistAppStateConfig, AppStateReducer),
  [brazeSlice.name]: BrazeReducer,
  [CheckoutStateSlice.name]: CheckoutStateReducer,
  [menuStateSlice.name]: MenuReducer,
});
