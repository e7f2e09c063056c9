import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { defaultStoreConfig, OrderReducer } from 'client-core';
import { persistReducer } from 'redux-persist';
import { brevaroAuthApi } from '#/features/account/session/brevaroAuthApi';
import { CheckoutStateReducer, CheckoutStateSlice } from '#/features/checkout/checkoutStateSlice';
import { brazeApi } from '#/features/marketing/brazeApi';
import { BrazeReducer, brazeSlice } from '#/features/marketing/brazeSlice';
import { MenuReducer, menuStateSlice } from '#/features/menu/hub/menuStateSlice';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { AppStateReducer, AppStateSlice, forgetCustomer } from '#/state/appStateSlice';
import { persistAppStateConfig } from './appStatePersistence';

const reducer = combineReducers({
  ...defaultStoreConfig.reducer,
  [brazeApi.reducerPath]: brazeApi.reducer,
  [newProductsAPI.reducerPath]: newProductsAPI.reducer,
  [brevaroAuthApi.reducerPath]: brevaroAuthApi.reducer,
  [AppStateSlice.name]: persistReducer(persistAppStateConfig, AppStateReducer),
  [brazeSlice.name]: BrazeReducer,
  [CheckoutStateSlice.name]: CheckoutStateReducer,
  [menuStateSlice.name]: MenuReducer,
});

type State = ReturnType<typeof reducer>;

export function rootReducer(state: State | undefined, action: UnknownAction): State {
  return reducer(state && forgetCustomer.match(action) ? withoutCustomer(state) : state, action);
}

/** Slices that are left out are reset. Of the order, only the store is kept. */
function withoutCustomer({
  brazeContentCards: _cards,
  checkoutState: _checkout,
  dealBuilder: _deal,
  pizzaBuilder: _pizza,
  wingBuilder: _wings,
  ...state
}: State) {
  const { customer, order } = state;
  return {
    ...state,
    customer: { ...customer, favorites: null, searchAddress: null },
    order: { ...OrderReducer(undefined, { type: '' }), ...(order.store && { store: order.store }) },
  };
}
