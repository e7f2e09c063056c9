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

/** Asks for permission to read the phone's position, and reads it. */
export function usePlatformPermissions() {
  const { dispatch, getState } = useAppStore();

  /** The caller has set this flag. If it is cleared in the meantime, the customer is no longer waiting. */
  const isAwaited = () => getState().appState.isDeviceLocationLoading;

  const locationPermissionsCheck = async (onPosition: (position: UserGeo) => void): Promise<void> => {
    try {
      let permission: LocationPermission = await checkLocationPermission();
      // Also when it seems blocked: that can be out of date, and the system then refuses without asking.
      if (permission !== 'granted') permission = await requestLocationPermission();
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
          text1: 'We couldn’t find your location',
          text2: 'Enter a city or a ZIP code instead.',
        });
      }
    }
    dispatch(setIsDeviceLocationLoading(false));
  };

  return { locationPermissionsCheck };
}
