import { useState } from 'react';
import { setIsDeviceLocationLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import {
  carryoutSearchOf,
  geoOfPlace,
  type LocationData,
  nowhere,
  type UserGeo,
} from './carryout/carryoutSearch';
import { usePlatformPermissions } from './usePlatformPermissions';

/** Where the customer looks for a store. Place and position change in one step, so no search mixes two places. */
export function useHandleLocationData() {
  const dispatch = useCustomDispatch();
  const { locationPermissionsCheck } = usePlatformPermissions();
  const [{ locationData, userGeo }, setInput] = useState<{ locationData: LocationData; userGeo: UserGeo }>({
    locationData: {},
    userGeo: nowhere,
  });
  const [showUserLocation, setShowUserLocation] = useState(false);

  const setLocationData = (picked: LocationData) => {
    // The picked place counts, and no position that is still on its way.
    dispatch(setIsDeviceLocationLoading(false));
    setInput({ locationData: picked, userGeo: geoOfPlace(picked) });
  };

  const handleLocationTrigger = (onFound?: () => void) => {
    void locationPermissionsCheck((position) => {
      setShowUserLocation(true);
      setInput((input) => ({ ...input, userGeo: position }));
      onFound?.();
    });
  };

  return {
    locationData,
    setLocationData,
    storeSearchPayload: carryoutSearchOf(locationData, userGeo),
    handleLocationTrigger,
    locationIsProvidedByUser: Boolean(locationData.data ?? (userGeo.latitude && userGeo.longitude)),
    showUserLocation,
    userGeo,
  };
}

export type LocationInput = ReturnType<typeof useHandleLocationData>;
