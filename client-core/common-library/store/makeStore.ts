import { configureStore, type ConfigureStoreOptions, type ReducersMapObject } from '@reduxjs/toolkit';
import { CoreConfigReducer } from './coreConfigSlice';
import { offerStore } from './currentStore';
import { CustomerReducer } from './customerSlice';
import { DealBuilderReducer } from './dealBuilderSlice';
import { OrderReducer } from './orderSlice';
import { ownActionsOnly } from './ownActionsOnly';
import { PizzaBuilderReducer } from './pizzaBuilderSlice';
import { rtkQueryErrorLogger } from './rtkQueryErrorLogger';
import { WingsBuilderReducer } from './wingsBuilderSlice';
import { customerApi } from '../network/customerApi';
import { homepageApi } from '../network/homepageApi';
import { korvuApi } from '../network/korvuApi';
import { loyaltyApi } from '../network/loyaltyApi';
import { menuApi } from '../network/menuApi';
import { menuApiContentGateway } from '../network/menuApiContentGateway';
import { orderApi } from '../network/orderApi';
import { orderSessionApi } from '../network/orderSessionApi';
import { paymentApi } from '../network/paymentApi';
import { storeApi } from '../network/storeApi';
import { storeLocalizationApi } from '../network/storeLocalizationApi';

/** The core reads its state under these names in whichever store embeds it. */
const ClientCoreReducer = {
  [customerApi.reducerPath]: customerApi.reducer,
  [homepageApi.reducerPath]: homepageApi.reducer,
  [loyaltyApi.reducerPath]: loyaltyApi.reducer,
  [menuApi.reducerPath]: menuApi.reducer,
  [menuApiContentGateway.reducerPath]: menuApiContentGateway.reducer,
  [orderApi.reducerPath]: orderApi.reducer,
  [orderSessionApi.reducerPath]: orderSessionApi.reducer,
  [paymentApi.reducerPath]: paymentApi.reducer,
  [storeApi.reducerPath]: storeApi.reducer,
  [storeLocalizationApi.reducerPath]: storeLocalizationApi.reducer,
  [korvuApi.reducerPath]: korvuApi.reducer,
  coreConfig: CoreConfigReducer,
  customer: CustomerReducer,
  dealBuilder: DealBuilderReducer,
  order: OrderReducer,
  pizzaBuilder: PizzaBuilderReducer,
  wingBuilder: WingsBuilderReducer,
};

type GetDefaultMiddleware = Parameters<NonNullable<ConfigureStoreOptions['middleware']>>[0];

/** What a host adds to its own store to embed the core. */
export const defaultStoreConfig = {
  reducer: ClientCoreReducer,
  middleware: (getDefaultMiddleware: GetDefaultMiddleware) =>
    getDefaultMiddleware({ immutableCheck: false, serializableCheck: false }).concat(
      ownActionsOnly(customerApi),
      ownActionsOnly(homepageApi),
      ownActionsOnly(loyaltyApi),
      ownActionsOnly(menuApi),
      ownActionsOnly(menuApiContentGateway),
      ownActionsOnly(orderApi),
      ownActionsOnly(orderSessionApi),
      ownActionsOnly(paymentApi),
      rtkQueryErrorLogger,
      ownActionsOnly(storeApi),
      ownActionsOnly(storeLocalizationApi),
      ownActionsOnly(korvuApi),
    ),
};

export const makeStore = () =>
  configureStore({
    reducer: ClientCoreReducer,
    // Passing the function itself would lose the type of the state.
    middleware: (getDefaultMiddleware) => defaultStoreConfig.middleware(getDefaultMiddleware),
  });

let own: ReturnType<typeof makeStore> | undefined;

/** The core's own store. It is created on first use, because most hosts have their own. */
export const ownStore = () => (own ??= makeStore());
offerStore(ownStore);

/** A store like the core's own, with extra reducers. Where the keys are the same, these replace the core's. */
export const makeMockStore = (extraReducers: ReducersMapObject) =>
  configureStore({ ...defaultStoreConfig, reducer: { ...ClientCoreReducer, ...extraReducers } });
