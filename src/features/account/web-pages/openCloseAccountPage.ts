import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';

export const closeAccountPage = {
  title: appCopy.vellRewards.closeAccount,
  source: webViewLinks.optOutVellRewards,
  backButtonText: appCopy.profile.webViewCancelText,
};

export const openCloseAccountPage = (): void =>
  openScreen(Navigators.AccountNavigator, ScreenNames.AccountWebView, closeAccountPage);
