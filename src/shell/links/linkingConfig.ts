import { recordAppError } from '#/foundation/reporting/errorReporting';
import { storage } from '#/foundation/storage';
import { appPrefix, linkRoutes } from '#/navigation/linkRoutes';
import { getStartLink, onLink } from '#/platform/links';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { onReceiveURL } from './onReceiveURL';
import { CustomStore } from '../store/store';

/** The links of the app's own scheme: where they lead, and when they are let through. */
export const linkingConfig = {
  prefixes: [appPrefix],
  config: linkRoutes,
  /** Lets each link that reaches the running app through to `listener` after a look at it. */
  subscribe: (listener: (link: string) => void) => onLink((url) => void onReceiveURL(url, listener)),
  getInitialURL,
};

export default linkingConfig;

/** Names the start link that was followed before the app started its script anew: the phone then gives it once more. */
const followedLinkKey = 'followedStartLink';

/** To be called before the script starts anew. A link that still waits for the menu is to be followed after it. */
export async function rememberFollowedLink(): Promise<void> {
  const { coldStart, deferedDeepLink } = CustomStore.getState().appState;
  if (!coldStart && !deferedDeepLink) await storage.setData(followedLinkKey, await getStartLink());
}

/** The link that started the app. It is held until the menu has loaded, so a start as a rule gives none. */
async function getInitialURL(): Promise<string | undefined> {
  try {
    const url = await getStartLink();
    const followed = await storage.getData(followedLinkKey);
    if (followed) await storage.removeData(followedLinkKey);
    if (!url?.startsWith(appPrefix) || url === followed) return undefined;
    if (!CustomStore.getState().appState.coldStart) return url;
    CustomStore.dispatch(setDeferedDeepLink(url));
  } catch (error) {
    recordAppError({ file: 'Linking', location: 'getInitialURL', message: error });
  }
  return undefined;
}
