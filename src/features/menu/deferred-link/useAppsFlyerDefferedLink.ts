import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import { appPrefix } from '#/navigation/linkRoutes';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';

/** Takes over the link that the attribution service stored before the app could follow it. */
export function useAppsFlyerDefferedLink(): void {
  const dispatch = useCustomDispatch();
  const isFocused = useIsFocused();

  // Prevents two renders from reading the same link, which would be followed twice.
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

  // Runs after every render, because the service may store a link at any time.
  useEffect(() => {
    if (isFocused && !isLooking.current) void look();
  });
}
