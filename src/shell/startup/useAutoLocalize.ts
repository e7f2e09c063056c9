import { CustomerActions, DiningOccasion, menuApiContentGatewayHub, storeApiInfo } from 'client-core';
import { useCarryoutLocalization } from '#/features/localization/useCarryoutLocalization';
import { useDeliveryLocalization } from '#/features/localization/useDeliveryLocalization';
import { useBraze } from '#/features/loyalty/useBraze';
import { errorRecord } from '#/foundation/errorRecord';
import { recordAppError } from '#/foundation/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { navigationRef, openScreen } from '#/shell/navigationRef';
import appStateSelectors from '#/shell/store/appStateSelectors';
import { setGooglePlace, setOccasion } from '#/shell/store/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/shell/store/storeHooks';
import { isOnSplashScreen, removeSplashScreenFromNavigationStateRoutes } from '../splashRoute';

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

  /** Gives the screen to open, or nothing when the store's menu opens by itself. */
  const handleAutoLocalization = async (): Promise<typeof ScreenNames.Home | undefined> => {
    const callbacks = { onSuccess: changeAuthUser, onError: handleErrorNavigation };
    const { carryoutInfo, deliveryInfo } = autoLocalizationInfo ?? {};
    if (carryoutInfo) {
      void localizeForCarryout({ selectedStore: carryoutInfo.store, callbacks, isAutoLocalization: true });
      return undefined;
    }
    if (!deliveryInfo) return ScreenNames.Home;

    const { store, storeSearchPayload, googlePlace, deliveryAddress } = deliveryInfo;
    dispatch(setOccasion(DiningOccasion.DELIVERY));
    dispatch(setGooglePlace({ googlePlace }));
    dispatch(CustomerActions.setSearchAddress(storeSearchPayload));
    const { storeInfo } = storeApiInfo.endpoints;
    const { data, error } = await dispatch(storeInfo.initiate(store.storeId, { subscribe: false }));
    if (!data) {
      recordAppError({
        file: 'useAutoLocalize',
        location: 'handleAutoLocalization',
        message: `Failed to get new storeInfo for store ${store.storeId}: ${JSON.stringify(errorRecord(error))}`,
      });
      return ScreenNames.Home;
    }
    void localizeForDelivery({
      store: data,
      storeSearchPayload,
      address: deliveryAddress,
      callbacks,
      isAutoLocalization: true,
    });
    return undefined;
  };

  return { fetchMenuAhead, handleAutoLocalization };
}

function handleErrorNavigation(): void {
  const leavesSplash = isOnSplashScreen(navigationRef);
  openScreen(Navigators.LandingNavigator, ScreenNames.Home);
  if (leavesSplash) removeSplashScreenFromNavigationStateRoutes(navigationRef);
}
