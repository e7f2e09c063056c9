import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';

export function openCloseAccountPage(): void {
  openScreen(Navigators.AccountNavigator, ScreenNames.AccountWebView, {
    title: appCopy.vellRewards.closeAccount,
    source: webViewLinks.optOutVellRewards,
    backButtonText: appCopy.profile.webViewCancelText,
  });
}
