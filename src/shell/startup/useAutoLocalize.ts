import { CustomerActions, DiningOccasion, storeApiInfo, inTime } from 'client-core';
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

/** How long the menu waits for the store's hours, in milliseconds. */
const patience = 3000;

/** Takes the customer back to the store of the last run. */
export function useAutoLocalize() {
  const { dispatch, getState } = useAppStore();
  // As the last run left them: a guest's new session forgets the cart.
  const [{ autoLocalizationInfo, filledCart, unansweredOrder }] = useState(() => getState().appState);
  const { localizeForCarryout } = useCarryoutLocalization();
  const { localizeForDelivery } = useDeliveryLocalization();
  const { changeAuthUser } = useBraze();

  /** Whoever left something in the cart would look for it. What a lost order took along isn't missed. */
  const tellOfForgottenCart = () => {
    const { cart } = getState().order;
    const isForgotten = cart?.items.length === 0 && filledCart && filledCart.cartId !== cart.cartId;
    if (!isForgotten || unansweredOrder || navigationRef.getCurrentRoute()?.name !== ScreenNames.Menu) return;
    const { cartHasExpired, allItemsRemoved } = appCopy.cart.expired;
    showToast({ type: 'infoToast', text1: cartHasExpired, text2: allItemsRemoved });
  };

  /** The last store may be gone for good, or out of reach for now. */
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
    // After a delivery the next order begins as a carryout, and what it holds by now was chosen as one.
    const isPickedUp = filledCart?.occasionId === DiningOccasion.CARRYOUT;
    const lastStore = carryoutInfo?.store ?? (isPickedUp ? deliveryInfo?.store : undefined);
    if (lastStore) {
      // Its hours may have changed since; without an answer soon the former ones serve.
      const answer = dispatch(storeInfo.initiate(lastStore.storeId, { subscribe: false }));
      const { data } = await inTime(answer, patience).catch(() => ({ data: undefined }));
      if (!isSplashScreenOpen()) return undefined;
      const selectedStore = data?.storeId === lastStore.storeId ? data : lastStore;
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
    // The customer may have gone on without it.
    if (!isSplashScreenOpen()) return undefined;
    await localizeForDelivery({ ...opening, store: data, storeSearchPayload, address });
    tellOfForgottenCart();
    return undefined;
  };

  /** Gives the screen to open, or nothing when the store's menu opens by itself. */
  const handleAutoLocalization = async () => {
    try {
      return await replayLastChoice();
    } catch (error) {
      // A choice that can't be read would keep the customer on the splash screen at every start.
      report(error);
      return ScreenNames.Home;
    }
  };

  return { handleAutoLocalization, leaveWithoutStore };
}

function report(message: unknown): void {
  recordAppError({ file: 'useAutoLocalize', location: 'handleAutoLocalization', message });
}
