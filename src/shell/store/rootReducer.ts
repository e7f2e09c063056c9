import { combineReducers } from '@reduxjs/toolkit';
import { defaultStoreConfig } from 'client-core';
import { persistReducer } from 'redux-persist';
import { brevaroAuthApi } from '#/features/account/brevaroAuthApi';
import { CheckoutStateReducer, CheckoutStateSlice } from '#/features/checkout/checkoutStateSlice';
import { brazeApi } from '#/features/loyalty/brazeApi';
import { BrazeReducer, brazeSlice } from '#/features/loyalty/brazeSlice';
import { MenuReducer, menuStateSlice } from '#/features/menu/menuStateSlice';
import { newProductsAPI } from '#/features/menu/newProductsAPI';
import { persistAppStateConfig } from './appStatePersistence';
import { AppStateReducer, AppStateSlice } from './appStateSlice';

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
