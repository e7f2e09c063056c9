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

/** Follows a message's link: to a page inside the app, or wherever the system takes it. */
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
    // A link to another app never comes back here, and one to our own covers the screens itself.
    setBusy(false);
  };

  return { isOpening, openMessage };
}
