import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import { appPrefix } from '#/navigation/linkRoutes';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';

/** Takes up the link that the attribution service left in storage before the app could follow it. */
export function useAppsFlyerDefferedLink(): void {
  const dispatch = useCustomDispatch();
  const isFocused = useIsFocused();

  // Renders come faster than the storage answers, and a link that two of them found would be followed twice.
  const isLooking = useRef(false);

  const look = async () => {
    isLooking.current = true;
    const value = await storage.getData(Key.deferredDeepLink);
    if (typeof value === 'string' && value) {
      await storage.removeData(Key.deferredDeepLink);
      dispatch(setDeferedDeepLink(`${appPrefix}${value}`));
    }
    isLooking.current = false;
  };

  // The service may write at any time, so every render looks.
  useEffect(() => {
    if (isFocused && !isLooking.current) void look();
  });
}
