import { CustomerActions, DiningOccasion, menuApiContentGatewayHub, storeApiInfo } from 'client-core';
import { useCarryoutLocalization } from '#/features/localization/carryout/useCarryoutLocalization';
import { useDeliveryLocalization } from '#/features/localization/delivery/useDeliveryLocalization';
import { useBraze } from '#/features/loyalty/useBraze';
import { errorRecord } from '#/foundation/errorRecord';
import { recordAppError } from '#/foundation/errorReporting';
import { ScreenNames } from '#/foundation/screenNames';
import { isSplashScreenOpen, leaveSplashScreenForHome } from '#/navigation/splashRoute';
import { inTime } from '#/platform/inTime';
import appStateSelectors from '#/state/appStateSelectors';
import { setGooglePlace, setOccasion } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** How long the menu waits for the store's hours, in milliseconds. */
const patience = 3000;

/** Takes the customer back to the store of the last run. */
export function useAutoLocalize() {
  const dispatch = useCustomDispatch();
  const autoLocalizationInfo = useAppSelector(appStateSelectors.autoLocalizationInfoSelector);
  const { localizeForCarryout } = useCarryoutLocalization();
  const { localizeForDelivery } = useDeliveryLocalization();
  const { changeAuthUser } = useBraze();

  /** The menu needs neither session nor cart, and takes longer than both. */
  const fetchMenuAhead = () => {
    const { store } = autoLocalizationInfo?.carryoutInfo ?? autoLocalizationInfo?.deliveryInfo ?? {};
    const { getMenu } = menuApiContentGatewayHub.endpoints;
    if (store) void dispatch(getMenu.initiate(store.storeId, { subscribe: false }));
  };

  const replayLastChoice = async (): Promise<typeof ScreenNames.Home | undefined> => {
    const callbacks = { onSuccess: changeAuthUser, onError: leaveSplashScreenForHome };
    const { carryoutInfo, deliveryInfo } = autoLocalizationInfo ?? {};
    const { storeInfo } = storeApiInfo.endpoints;
    if (carryoutInfo) {
      const { store } = carryoutInfo;
      // Its hours may have changed since; without an answer soon the former ones serve.
      const answer = dispatch(storeInfo.initiate(store.storeId, { subscribe: false }));
      const { data } = await inTime(answer, patience).catch(() => ({ data: undefined }));
      if (!isSplashScreenOpen()) return undefined;
      const selectedStore = data?.storeId === store.storeId ? data : store;
      await localizeForCarryout({ selectedStore, callbacks, isAutoLocalization: true });
      return undefined;
    }
    if (!deliveryInfo) return ScreenNames.Home;

    const { store, storeSearchPayload, googlePlace, deliveryAddress } = deliveryInfo;
    dispatch(setOccasion(DiningOccasion.DELIVERY));
    dispatch(setGooglePlace({ googlePlace }));
    dispatch(CustomerActions.setSearchAddress(storeSearchPayload));
    const { data, error } = await dispatch(storeInfo.initiate(store.storeId, { subscribe: false }));
    if (!data) {
      report(`Failed to get new storeInfo for store ${store.storeId}: ${JSON.stringify(errorRecord(error))}`);
      return ScreenNames.Home;
    }
    // The customer may have gone on without it.
    if (!isSplashScreenOpen()) return undefined;
    await localizeForDelivery({
      store: data,
      storeSearchPayload,
      address: deliveryAddress,
      callbacks,
      isAutoLocalization: true,
    });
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

  return { fetchMenuAhead, handleAutoLocalization };
}

function report(message: unknown): void {
  recordAppError({ file: 'useAutoLocalize', location: 'handleAutoLocalization', message });
}
