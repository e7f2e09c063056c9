import { useEffect, useState } from 'react';
import { setIsDeviceLocationLoading, setIsUsingGpsCoords } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import {
  carryoutSearchOf,
  geoOfPlace,
  type LocationData,
  nowhere,
  type UserGeo,
} from './carryout/carryoutSearch';
import { usePlatformPermissions } from './usePlatformPermissions';

/** The location for the store search. Place and position change together, so that no search mixes two locations. */
export function useHandleLocationData() {
  const dispatch = useCustomDispatch();
  const { locationPermissionsCheck } = usePlatformPermissions();
  const [{ locationData, userGeo }, setInput] = useState<{ locationData: LocationData; userGeo: UserGeo }>({
    locationData: {},
    userGeo: nowhere,
  });
  const [showUserLocation, setShowUserLocation] = useState(false);

  // A former choice of a store may have ended with a position in use.
  useEffect(() => void dispatch(setIsUsingGpsCoords(false)), [dispatch]);

  const setLocationData = (picked: LocationData) => {
    // The chosen place replaces a position that is still being determined.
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
