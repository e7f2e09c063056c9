import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appPrefix, linkRoutes } from '#/navigation/linkRoutes';
import { getStartLink, onLink } from '#/platform/links';
import { CustomStore } from '#/shell/store/store';
import { setDeferedDeepLink } from '#/state/appStateSlice';
import { onReceiveURL } from './onReceiveURL';

/** The links of the app's own scheme: where they lead, and when they are let through. */
export const linkingConfig = {
  prefixes: [appPrefix],
  config: linkRoutes,
  /** Lets each link that reaches the running app through to `listener` after a look at it. */
  subscribe: (listener: (link: string) => void) => onLink((url) => void onReceiveURL(url, listener)),
  getInitialURL,
};

export default linkingConfig;

/** The link that started the app. It is held until the menu has loaded, so a start as a rule gives none. */
async function getInitialURL(): Promise<string | undefined> {
  try {
    const url = await getStartLink();
    if (!url?.startsWith(appPrefix)) return undefined;
    if (!CustomStore.getState().appState.coldStart) return url;
    CustomStore.dispatch(setDeferedDeepLink(url));
  } catch (error) {
    recordAppError({ file: 'Linking', location: 'getInitialURL', message: error });
  }
  return undefined;
}
