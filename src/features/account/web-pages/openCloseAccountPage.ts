import { appCopy } from '#/foundation/copy';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { webViewLinks } from '#/foundation/webViewLinks';
import { openScreen } from '#/navigation/navigationRef';

export function openCloseAccountPage(): void {
  openScreen(Navigators.AccountNavigator, ScreenNames.AccountWebView, {
    title: appCopy.vellRewards.closeAccount,
    source: webViewLinks.optOutVellRewards,
    backButtonText: appCopy.profile.webViewCancelText,
  });
}
