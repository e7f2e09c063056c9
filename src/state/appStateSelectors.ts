import { createSelector } from '@reduxjs/toolkit';
import { DiningOccasion } from 'client-core';
import { getMostRecentOrder } from '#/foundation/getMostRecentOrder';
import type { AppState } from './appStateSlice';
import type { RootState } from './rootState';

const field =
  <K extends keyof AppState>(name: K) =>
  (state: RootState): AppState[K] =>
    state.appState[name];

const occasionSelector = field('occasion');
const placedOrdersSelector = field('placedOrders');

const appStateSelectors = {
  occasionSelector,
  isCarryoutSelector: (state: RootState) => occasionSelector(state) === DiningOccasion.CARRYOUT,
  placedOrdersSelector,
  mostRecentOrderSelector: createSelector([placedOrdersSelector], getMostRecentOrder),
  korvuAuthSelector: field('korvuAuth'),
  autoLocalizationInfoSelector: field('autoLocalizationInfo'),
  isColdStartSelector: field('coldStart'),
  deferedDeepLinkSelector: field('deferedDeepLink'),
  deepLinkLoadingSelector: field('deepLinkLoading'),
  cartIsLoadingSelector: field('cartIsLoading'),
  storeIsOpeningSelector: field('storeIsOpening'),
  googlePlaceSelector: field('googlePlace'),
  googlePlacesSessionTokenSelector: field('googlePlacesSessionToken'),
  isDeviceLocationLoadingSelector: field('isDeviceLocationLoading'),
  isLocalizingForFirstTimeSelector: field('isLocalizingForFirstTime'),
  isUsingGpsCoordsSelector: field('isUsingGpsCoords'),
  mapIsCenteredOnUserSelector: field('mapIsCenteredOnUser'),
  showingMapAndUmlButtonSelector: field('showingMapAndUmlButton'),
  isMedalliaInitializedSelector: (state: RootState) => state.appState.medalliaDigital.isMedalliaInitialized,
  itemsRemovedFromCartSelector: field('itemsRemovedFromCart'),
  savedGuestIDSelector: field('savedGuestID'),
  shouldShowPostCheckoutPromptSelector: field('shouldShowPostCheckoutPrompt'),
  showCartButtonSelector: field('showCartButton'),
  statusBarColorSelector: field('statusBarColor'),
  showOrderConfirmationActionSheetSelector: (state: RootState) =>
    state.appState.orderActionSheet.showActionSheet,
  showFullOrderConfirmationActionSheetSelector: (state: RootState) =>
    state.appState.orderActionSheet.showFullActionSheet,
  isOrderConfirmationSheetVisibleSelector: (state: RootState) =>
    state.appState.orderActionSheet.isActionSheetVisible,
  /** Whether the order's sheet is open at full height, so that it hides the menu. */
  isOrderCoveringScreensSelector: ({ appState: { orderActionSheet } }: RootState) =>
    orderActionSheet.isActionSheetVisible && orderActionSheet.showFullActionSheet,
  orderConfimationGuestDetailsSelector: field('orderConfirmationGuestDetails'),
};

export default appStateSelectors;
