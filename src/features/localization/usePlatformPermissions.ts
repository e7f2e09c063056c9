import { recordAppError } from '#/foundation/reporting/errorReporting';
import {
  checkLocationPermission,
  getDevicePosition,
  type LocationPermission,
  requestLocationPermission,
} from '#/platform/location';
import { showToast } from '#/platform/toast';
import {
  setIsDeviceLocationLoading,
  setIsUsingGpsCoords,
  setMapIsCenteredOnUser,
} from '#/state/appStateSlice';
import { useAppStore } from '#/state/storeHooks';
import { geoOf, type UserGeo } from './carryout/carryoutSearch';

/** Asks for the phone's position, and for the leave to read it. */
export function usePlatformPermissions() {
  const { dispatch, getState } = useAppStore();

  /** Whoever calls has set the loading flag. When it is cleared meanwhile, the customer no longer waits. */
  const isAwaited = () => getState().appState.isDeviceLocationLoading;

  const locationPermissionsCheck = async (onPosition: (position: UserGeo) => void): Promise<void> => {
    try {
      let permission: LocationPermission = await checkLocationPermission();
      if (permission === 'denied') permission = await requestLocationPermission();
      if (permission === 'granted') {
        const position = await getDevicePosition();
        if (!isAwaited()) return;
        onPosition(geoOf(position));
        dispatch(setIsUsingGpsCoords(true));
        dispatch(setMapIsCenteredOnUser(true));
      } else if (permission === 'blocked' && isAwaited()) {
        showToast({ type: 'errorPressableToast' });
      }
    } catch (error) {
      recordAppError({
        file: 'usePlatformPermissions',
        location: 'locationPermissionsCheck',
        message: error,
      });
      if (isAwaited()) {
        showToast({
          type: 'errorToast',
          text1: "We couldn't find your location",
          text2: 'Enter a city or a ZIP code instead.',
        });
      }
    }
    dispatch(setIsDeviceLocationLoading(false));
  };

  return { locationPermissionsCheck };
}
