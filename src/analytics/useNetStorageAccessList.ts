import { currentSession } from 'client-core';
import { useCallback, useState } from 'react';
import { z } from 'zod';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { assetsHost } from '#/foundation/settings/remoteAddresses';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** The customers who have a feature whatever the experiment service decides. */
export function useNetStorageAccessList(featureName: string) {
  const [accessList, setAccessList] = useState<string[] | undefined>([]);
  const sessionToken = useAppSelector(appStateSelectors.googlePlacesSessionTokenSelector);

  // Memoised by hand, because screens call it again whenever it changes.
  const getAccessList = useCallback(async () => {
    try {
      const list = (await accessListsOf(currentSession(), sessionToken))[featureName];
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

/** Each entry is checked separately, so that a malformed one doesn't affect the others. */
const accessLists = z.record(z.string(), z.unknown());
type AccessLists = z.infer<typeof accessLists>;

const listsBySession = new WeakMap<AbortSignal, Promise<AccessLists>>();

/** The lists of all features come in one document, which is fetched once for each start and customer. */
function accessListsOf(session: AbortSignal, sessionToken: string): Promise<AccessLists> {
  let lists = listsBySession.get(session);
  if (!lists) {
    lists = fetchAccessLists(sessionToken);
    listsBySession.set(session, lists);
    lists.catch(() => listsBySession.delete(session));
  }
  return lists;
}

async function fetchAccessLists(sessionToken: string): Promise<AccessLists> {
  const address = `${assetsHost}/AppResources/asset/mobile/staging/flagsByUserId.json`;
  const reply = await fetch(`${address}?sessionToken=${encodeURIComponent(sessionToken)}`, {
    cache: 'no-store',
  });
  return accessLists.parse(await reply.json());
}
