import { useCallback, useState } from 'react';
import { z } from 'zod';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { assetsHost } from '#/foundation/settings/remoteAddresses';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** Each entry is checked by itself, so that an odd one closes no other. */
const accessLists = z.record(z.string(), z.unknown());

/** The customers for whom a feature is open beside the experiment service's decision. */
export function useNetStorageAccessList(featureName: string) {
  const [accessList, setAccessList] = useState<string[] | undefined>([]);
  const sessionToken = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);

  // Screens ask again whenever this function is another one.
  const getAccessList = useCallback(async () => {
    try {
      const address = `${assetsHost}/AppResources/asset/mobile/staging/flagsByUserId.json`;
      const reply = await fetch(`${address}?sessionToken=${encodeURIComponent(sessionToken)}`, {
        cache: 'no-store',
      });
      const list = accessLists.parse(await reply.json())[featureName];
      setAccessList(Array.isArray(list) ? list.filter((id) => typeof id === 'string') : undefined);
    } catch (error) {
      recordAppError({
        file: 'useNetStorageAccessList',
        location: 'useNetStorageAccessList#getAccessList',
        message: error,
      });
    }
  }, [featureName, sessionToken]);

  const userHasAccess = (customerId?: string): boolean =>
    Boolean(customerId && accessList?.includes(customerId));

  return { accessList, getAccessList, userHasAccess };
}
