import { useState } from 'react';
import type { BrazeClassicContentCard } from '#/features/marketing/brazeContentCard';
import { useBrazeContentCards } from '#/features/marketing/useBrazeContentCards';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { openLink } from '#/platform/links';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';

/** Opens a message's link, either as a page inside the app or with the system. */
export function useOpenMessage({ id, openURLInWebView, extras }: BrazeClassicContentCard) {
  const dispatch = useCustomDispatch();
  const { logContentCardPressed } = useBrazeContentCards();
  const [isOpening, setIsOpening] = useState(false);

  const setBusy = (isBusy: boolean) => {
    setIsOpening(isBusy);
    dispatch(setDeepLinkLoading(isBusy));
  };

  const openMessage = async (url: string): Promise<void> => {
    if (openURLInWebView) {
      return openScreen(Navigators.AccountNavigator, ScreenNames.AccountWebView, {
        title: extras.webview_title ?? '',
        source: url,
        backButtonText: appCopy.profile.webViewBackToInbox,
      });
    }
    setBusy(true);
    logContentCardPressed(id);
    try {
      await openLink(url);
    } catch (error) {
      recordAppError({ file: 'VellRewardsInboxCard', location: 'openLink', message: error });
    }
    // A link to another app doesn't report back, and one to this app shows its own overlay.
    setBusy(false);
  };

  return { isOpening, openMessage };
}
