import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Cart,
  type CartDeliveryAddress,
  customerApiAccount,
  CustomerActions,
  DiningOccasion,
  OrderActions,
  type OrderResponse,
  orderApiCart,
  type SoughtOrder,
  type Store,
  type StoreSearchPayload,
} from 'client-core';
import type { AnalyticsParameters } from '#/platform/analytics';
import { randomUUID } from '#/platform/randomUUID';
import { getTokenExpDateFromSeconds } from './tokenExpiry';

/** The session as the app keeps it between starts. One without `isGuest` is no usable session. */
export type KorvuAuth = {
  authToken: string;
  refreshToken?: string;
  /** ISO 8601, UTC. */
  authTokenExpirationDate: string;
  isGuest?: boolean;
};

/** Facts about an order that the service's reply lacks. */
export type OrderFacts = {
  /** The customer chose no time, so this isn't a scheduled order, however long it takes. */
  isAsap?: boolean;
  storeLatitude?: string;
  storeLongitude?: string;
  storeAddress1?: string;
};

export type PlacedOrder = OrderResponse &
  OrderFacts & {
    /** The member who placed the order; empty if unknown. A guest's order belongs to the phone. */
    customerId?: string;
    /** The member has signed out since, so another one may use the phone. */
    isOwnerGone?: boolean;
  };

/** An order that was sent without an answer, kept until its fate is known. */
export type UnansweredOrder = OrderFacts &
  Pick<SoughtOrder, 'sentAt' | 'total' | 'lines'> & {
    /** Only this customer's order history can show what became of it. */
    customerId?: string;
    /** A guest can't come back after their session has ended. */
    isGuest?: boolean;
    /** The ids of its cart lines. The same items have others if the customer adds them again. */
    lineIds?: string[];
    /** The service reported an error, so the customer was told that the order failed. It may still arrive. */
    isPresumedFailed?: boolean;
    /** The customer didn't wait for it, and has placed another order since. */
    isOvertaken?: boolean;
    /** What to report to analytics once the store has the order. */
    purchase?: OrderReport;
  };

/** The parameters for analytics and session replay, except the order's id. */
export type OrderReport = { event: AnalyticsParameters; replay: AnalyticsParameters };

/** An address picked from the suggestions of the places service. */
export type GooglePlace = {
  city: string;
  /** Upper case. */
  country: string;
  description: string;
  mainAddress: string;
  state: string;
  zipCode: string;
  /** Minutes; 0 when unknown. */
  utcOffset: number;
};

type CarryoutLocalizationInfo = { store: Store };

type DeliveryLocalizationInfo = {
  store: Store;
  storeSearchPayload: StoreSearchPayload;
  /** Absent when the customer chose a saved address. */
  googlePlace?: GooglePlace;
  deliveryAddress: CartDeliveryAddress;
};

/** The last store choice, replayed at the next start; only one of the two is there. */
type AutoLocalizationInfo = {
  carryoutInfo?: CarryoutLocalizationInfo;
  deliveryInfo?: DeliveryLocalizationInfo;
};

/** What the next start needs to know about a cart with items, in case the service has forgotten the cart by then. */
type FilledCart = Pick<Cart, 'cartId' | 'occasionId' | 'requestedTime' | 'deliveryAddress'>;

export type OrderConfirmationGuestDetails = {
  guestPhone?: string;
  guestEmail?: string;
  estimatedPoints?: number;
};

export type AppState = {
  korvuAuth?: KorvuAuth;
  placedOrders: PlacedOrder[];
  /** The app looks for the first one. The others are earlier, or another member's. */
  unansweredOrders: UnansweredOrder[];
  autoLocalizationInfo?: AutoLocalizationInfo;
  /** Absent while the cart is empty. */
  filledCart?: FilledCart;
  /** The customer's choice for the next order. The occasion of the current order is the cart's `occasionId`. */
  occasion: DiningOccasion;
  /** True until the first screen that handles deferred links has loaded. */
  coldStart: boolean;
  deferedDeepLink?: string;
  /** Shows the loading overlay over every screen. */
  deepLinkLoading: boolean;
  isLocalizingForFirstTime: boolean;
  isDeviceLocationLoading: boolean;
  isUsingGpsCoords?: boolean;
  mapIsCenteredOnUser?: boolean;
  showingMapAndUmlButton: boolean;
  googlePlace?: GooglePlace;
  googlePlacesSessionToken: string;
  /** Lets a guest who signs in keep the cart. */
  savedGuestID?: string;
  /** The signed-in member's id at the marketing service. */
  marketingId?: string;
  cartIsLoading?: boolean;
  /** From the choice of a store until its menu opens, or can't be opened. */
  storeIsOpening?: boolean;
  /** Names of the items that had to go because the new store or occasion doesn't offer them. */
  itemsRemovedFromCart?: string[];
  /** Whether the current screen has the cart button. Set by the navigation only. */
  showCartButton: boolean;
  /** "dark" or "light". */
  statusBarColor: string;
  orderActionSheet: { showActionSheet: boolean; showFullActionSheet: boolean; isActionSheetVisible: boolean };
  medalliaDigital: { isMedalliaInitialized: boolean };
  shouldShowPostCheckoutPrompt: boolean;
  orderConfirmationGuestDetails?: OrderConfirmationGuestDetails;
};

export const INITIAL_APP_STATE: AppState = {
  placedOrders: [],
  unansweredOrders: [],
  occasion: DiningOccasion.CARRYOUT,
  coldStart: true,
  deepLinkLoading: false,
  isLocalizingForFirstTime: true,
  isDeviceLocationLoading: false,
  showingMapAndUmlButton: true,
  googlePlacesSessionToken: randomUUID(),
  showCartButton: false,
  statusBarColor: 'dark',
  orderActionSheet: { showActionSheet: false, showFullActionSheet: true, isActionSheetVisible: false },
  medalliaDigital: { isMedalliaInitialized: false },
  shouldShowPostCheckoutPrompt: false,
};

export const AppStateSlice = createSlice({
  name: 'appState',
  initialState: INITIAL_APP_STATE,
  reducers: {
    addPlacedOrder: (state, { payload }: PayloadAction<PlacedOrder>) => {
      state.placedOrders.push(payload);
    },
    removePlacedOrder: (state, { payload }: PayloadAction<Pick<PlacedOrder, 'orderId'>>) => {
      state.placedOrders = state.placedOrders.filter(({ orderId }) => orderId !== payload.orderId);
    },
    setUnansweredOrders: setter('unansweredOrders'),
    setOccasion: setter('occasion'),
    toggleOccasion: (state) => {
      state.occasion =
        state.occasion === DiningOccasion.CARRYOUT ? DiningOccasion.DELIVERY : DiningOccasion.CARRYOUT;
    },
    setKorvuAuth: setter('korvuAuth'),
    setCarryoutLocalizationInfo: (state, { payload }: PayloadAction<CarryoutLocalizationInfo>) => {
      state.autoLocalizationInfo = { carryoutInfo: payload };
    },
    setDeliveryLocalizationInfo: (state, { payload }: PayloadAction<DeliveryLocalizationInfo>) => {
      state.autoLocalizationInfo = { deliveryInfo: payload };
    },
    setColdStart: setter('coldStart'),
    setDeferedDeepLink: setter('deferedDeepLink'),
    setDeepLinkLoading: setter('deepLinkLoading'),
    setIsLocalizingForFirstTime: setter('isLocalizingForFirstTime'),
    setIsDeviceLocationLoading: setter('isDeviceLocationLoading'),
    setIsUsingGpsCoords: setter('isUsingGpsCoords'),
    setMapIsCenteredOnUser: setter('mapIsCenteredOnUser'),
    setShowingMapAndUmlButton: setter('showingMapAndUmlButton'),
    setGooglePlace: (state, { payload }: PayloadAction<{ googlePlace?: GooglePlace }>) => {
      state.googlePlace = payload.googlePlace;
    },
    setSessionToken: setter('googlePlacesSessionToken'),
    setStoreIsOpening: setter('storeIsOpening'),
    setItemsRemovedFromCart: setter('itemsRemovedFromCart'),
    clearSavedGuestID: (state) => {
      delete state.savedGuestID;
    },
    setMarketingId: setter('marketingId'),
    /** Removes everything that belongs to the customer. `rootReducer` clears the other slices on the same action. */
    forgetCustomer: (state) => {
      delete state.savedGuestID;
      delete state.marketingId;
      // A member who signs in again should still learn what became of the order.
      state.unansweredOrders = state.unansweredOrders.filter(({ customerId }) => customerId);
      for (const order of state.placedOrders) if (order.customerId !== undefined) order.isOwnerGone = true;
      delete state.filledCart;
      delete state.googlePlace;
      delete state.itemsRemovedFromCart;
      delete state.orderConfirmationGuestDetails;
      // A delivery address is personal; the store of a carryout isn't.
      if (state.autoLocalizationInfo?.deliveryInfo) delete state.autoLocalizationInfo;
      state.isLocalizingForFirstTime = true;
    },
    setShowCartButton: setter('showCartButton'),
    setStatusBarStyle: setter('statusBarColor'),
    setShowActionSheet: (state, { payload }: PayloadAction<boolean>) => {
      state.orderActionSheet.showActionSheet = payload;
    },
    setShowFullActionSheet: (state, { payload }: PayloadAction<boolean>) => {
      state.orderActionSheet.showFullActionSheet = payload;
    },
    setIsActionSheetVisible: (state, { payload }: PayloadAction<boolean>) => {
      state.orderActionSheet.isActionSheetVisible = payload;
    },
    resetOrderActionSheet: (state) => {
      state.orderActionSheet = INITIAL_APP_STATE.orderActionSheet;
    },
    setIsMedalliaInitialized: (state, { payload }: PayloadAction<boolean>) => {
      state.medalliaDigital.isMedalliaInitialized = payload;
    },
    setShouldShowPostCheckoutPrompt: setter('shouldShowPostCheckoutPrompt'),
    setOrderConfirmationGuestDetails: setter('orderConfirmationGuestDetails'),
  },
  extraReducers: (builder) => {
    const { createCustomerCart } = orderApiCart.endpoints;
    builder
      .addCase(CustomerActions.resetState, (state) => {
        delete state.korvuAuth;
      })
      .addCase(CustomerActions.setAuthToken, (state, { payload }) => {
        const { authToken, refreshToken, expiresIn = 0, isGuest = state.korvuAuth?.isGuest } = payload;
        state.korvuAuth = {
          authToken,
          ...(refreshToken && { refreshToken }),
          authTokenExpirationDate: getTokenExpDateFromSeconds(expiresIn),
          ...(isGuest !== undefined && { isGuest }),
        };
      })
      .addCase(OrderActions.setCart, (state, { payload }) => {
        const { items, cartId, deliveryAddress, occasionId, requestedTime } = payload;
        if (items.length > 0) state.filledCart = { cartId, deliveryAddress, occasionId, requestedTime };
        else delete state.filledCart;
      })
      .addCase(OrderActions.clearCart, (state) => {
        delete state.filledCart;
        delete state.itemsRemovedFromCart;
      })
      .addMatcher(customerApiAccount.endpoints.customerInfo.matchFulfilled, (state, { payload }) => {
        if (!payload.email) state.savedGuestID = payload.customerId;
      })
      .addMatcher(createCustomerCart.matchPending, (state) => {
        state.cartIsLoading = true;
      })
      .addMatcher(isAnyOf(createCustomerCart.matchFulfilled, createCustomerCart.matchRejected), (state) => {
        state.cartIsLoading = false;
      });
  },
});

export const { actions: AppStateActions, reducer: AppStateReducer } = AppStateSlice;

export const {
  addPlacedOrder,
  removePlacedOrder,
  setUnansweredOrders,
  setOccasion,
  toggleOccasion,
  setKorvuAuth,
  setCarryoutLocalizationInfo,
  setDeliveryLocalizationInfo,
  setColdStart,
  setDeferedDeepLink,
  setDeepLinkLoading,
  setIsLocalizingForFirstTime,
  setIsDeviceLocationLoading,
  setIsUsingGpsCoords,
  setMapIsCenteredOnUser,
  setShowingMapAndUmlButton,
  setGooglePlace,
  setSessionToken,
  setStoreIsOpening,
  setItemsRemovedFromCart,
  clearSavedGuestID,
  setMarketingId,
  forgetCustomer,
  setShowCartButton,
  setStatusBarStyle,
  setShowActionSheet,
  setShowFullActionSheet,
  setIsActionSheetVisible,
  resetOrderActionSheet,
  setIsMedalliaInitialized,
  setShouldShowPostCheckoutPrompt,
  setOrderConfirmationGuestDetails,
} = AppStateActions;

/** Makes a reducer that sets one field to its payload. An absent payload clears an optional field. */
function setter<K extends keyof AppState>(field: K) {
  return (state: AppState, { payload }: PayloadAction<AppState[K]>) => {
    state[field] = payload;
  };
}
