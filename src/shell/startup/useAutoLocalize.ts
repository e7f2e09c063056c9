import { CustomerActions, DiningOccasion, inTime, type Store, storeApiInfo } from 'client-core';
import { useState } from 'react';
import { useCarryoutLocalization } from '#/features/localization/carryout/useCarryoutLocalization';
import { useDeliveryLocalization } from '#/features/localization/delivery/useDeliveryLocalization';
import { useBraze } from '#/features/marketing/useBraze';
import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { timeToCome } from '#/foundation/stores/scheduleAhead';
import { appCopy } from '#/foundation/texts/copy';
import { navigationRef } from '#/navigation/navigationRef';
import { isSplashScreenOpen, leaveSplashScreenForHome } from '#/navigation/splashRoute';
import { showToast } from '#/platform/toast';
import { setGooglePlace, setOccasion } from '#/state/appStateSlice';
import { useAppStore } from '#/state/storeHooks';

/** How long to wait for the store's current hours, in milliseconds. */
const patience = 3000;

/** Reopens the store that the customer last ordered from. */
export function useAutoLocalize() {
  const { dispatch, getState } = useAppStore();
  // Read once, before a new guest session clears them.
  const [{ autoLocalizationInfo, filledCart, unansweredOrders }] = useState(() => getState().appState);
  const { localizeForCarryout } = useCarryoutLocalization();
  const { localizeForDelivery } = useDeliveryLocalization();
  const { changeAuthUser } = useBraze();

  /** Says so when the items of the last run are gone, unless an order that is still in doubt took them. */
  const tellOfForgottenCart = () => {
    const { cart } = getState().order;
    const isForgotten = cart?.items.length === 0 && filledCart && filledCart.cartId !== cart.cartId;
    if (!isForgotten || unansweredOrders.length > 0) return;
    if (navigationRef.getCurrentRoute()?.name !== ScreenNames.Menu) return;
    const { cartHasExpired, allItemsRemoved } = appCopy.cart.expired;
    showToast({ type: 'infoToast', text1: cartHasExpired, text2: allItemsRemoved });
  };

  /** Opens the choice of a store when the last one can't be reopened. */
  const leaveWithoutStore = () => {
    if (!isSplashScreenOpen()) return;
    leaveSplashScreenForHome();
    if (!autoLocalizationInfo) return;
    showToast({
      type: 'infoToast',
      text1: 'Your last store can’t be opened right now',
      text2: 'Please choose a store.',
    });
  };

  const replayLastChoice = async (): Promise<typeof ScreenNames.Home | undefined> => {
    const opening = {
      callbacks: { onSuccess: changeAuthUser, onError: leaveWithoutStore },
      isAutoLocalization: true,
      requestedTime: timeToCome(filledCart?.requestedTime),
    };
    const { carryoutInfo, deliveryInfo } = autoLocalizationInfo ?? {};
    const { storeInfo } = storeApiInfo.endpoints;
    // After a delivery order the app starts a carryout cart, so items added since then belong to a carryout.
    const isPickedUp = filledCart?.occasionId === DiningOccasion.CARRYOUT;
    const lastStore = carryoutInfo?.store ?? (isPickedUp ? deliveryInfo?.store : undefined);
    if (lastStore) {
      // The stored hours may be outdated; they are only used when the service doesn't answer in time.
      const answer = dispatch(storeInfo.initiate(lastStore.storeId, { subscribe: false }));
      const { data } = await inTime(answer, patience).catch(() => ({ data: undefined }));
      if (!isSplashScreenOpen()) return undefined;
      const selectedStore = data?.storeId === lastStore.storeId ? renewed(lastStore, data) : lastStore;
      await localizeForCarryout({ ...opening, selectedStore });
      tellOfForgottenCart();
      return undefined;
    }
    if (!deliveryInfo) return ScreenNames.Home;

    const { store, storeSearchPayload, googlePlace, deliveryAddress: chosen } = deliveryInfo;
    // The checkout may have taken instructions for the driver since.
    const { deliveryAddress: latest } = filledCart ?? {};
    const isSameDoor =
      latest?.address1 === chosen.address1 && (latest?.address2 || '') === (chosen.address2 || '');
    const address = isSameDoor ? { ...chosen, deliveryInstructions: latest?.deliveryInstructions } : chosen;
    dispatch(setOccasion(DiningOccasion.DELIVERY));
    dispatch(setGooglePlace({ googlePlace }));
    dispatch(CustomerActions.setSearchAddress(storeSearchPayload));
    const { data, error } = await dispatch(storeInfo.initiate(store.storeId, { subscribe: false }));
    if (!data) {
      report(`Failed to get new storeInfo for store ${store.storeId}: ${JSON.stringify(errorRecord(error))}`);
      leaveWithoutStore();
      return undefined;
    }
    // The customer may have moved on while this was loading.
    if (!isSplashScreenOpen()) return undefined;
    await localizeForDelivery({ ...opening, store: renewed(store, data), storeSearchPayload, address });
    tellOfForgottenCart();
    return undefined;
  };

  /** Gives the screen to open, or nothing when the store's menu opens by itself. */
  const handleAutoLocalization = async () => {
    try {
      return await replayLastChoice();
    } catch (error) {
      // Otherwise a stored choice that can't be read would trap the customer on the splash screen at every start.
      report(error);
      return ScreenNames.Home;
    }
  };

  return { handleAutoLocalization, leaveWithoutStore };
}

/** The store's current record, with the position, which only the search for stores gives. */
const renewed = ({ latitude, longitude }: Store, current: Store): Store => ({
  latitude,
  longitude,
  ...current,
});

function report(message: unknown): void {
  recordAppError({ file: 'useAutoLocalize', location: 'handleAutoLocalization', message });
}
