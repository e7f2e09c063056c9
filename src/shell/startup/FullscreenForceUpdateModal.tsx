import { useEffect } from 'react';
import { osType } from '#/foundation/osType';
import { recordAppError, reportCaught } from '#/foundation/reporting/errorReporting';
import { appStoreLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { openLink } from '#/platform/links';
import { showNativeAlert } from '#/platform/nativeAlert';
import { SplashScreenContent } from './SplashScreenContent';

/** Blocks an app that is too old for the services until it is updated. */
export function FullscreenForceUpdateModal() {
  useEffect(triggerAlert);
  return <SplashScreenContent />;
}

function triggerAlert(): void {
  const { title, body, buttonCopy } = appCopy.forceUpdateModal;
  showNativeAlert({
    title,
    message: body,
    buttons: [{ text: buttonCopy, onPress: () => void openStorePage() }],
    onDismiss: triggerAlert,
  });
}

async function openStorePage(): Promise<void> {
  try {
    await openLink(osType.isIos() ? appStoreLinks.iosStoreLink : appStoreLinks.androidStoreLink);
  } catch (error) {
    reportCaught(error);
    recordAppError({ file: 'FullScreenUpdateModal', location: 'onPress', message: error });
  }
  // The alert comes back for customers who return without the update.
  triggerAlert();
}
