import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appConfigs } from '#/foundation/settings/appConfigs';
import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import * as attribution from '#/platform/attribution';
import { recordEvent } from '#/platform/monitoring';
import { getPushToken } from '#/platform/notifications';

/** Starts the service that knows which link brought the customer to the app. */
export async function startAttribution(): Promise<void> {
  const { appsFlyerConfig } = appConfigs;
  try {
    await attribution.startAttribution(appsFlyerConfig, { onConversionFailure, onDeepLink });
  } catch (error) {
    const message = JSON.stringify({ error: errorRecord(error), config: { appId: appsFlyerConfig.appId } });
    return recordAppError({ file: 'App', location: 'appsFlyer.initSdk', message });
  }
  recordEvent('TollanAppEvent', 'willUpdateServerUninstallToken');
  try {
    const token = await getPushToken();
    if (!token) return;
    await attribution.setUninstallToken(token);
    recordEvent('TollanAppEvent', 'updateServerUninstallToken');
  } catch (error) {
    recordAppError({ file: 'App', location: 'android FCM Token Fetch', message: error });
  }
}

function onConversionFailure(failure: unknown): void {
  recordAppError({
    file: 'App',
    location: 'appsFlyer#onInstallConversionFailure',
    message: JSON.stringify(failure, null, 2),
  });
}

/** Stores the link; the menu follows it once it has loaded. */
function onDeepLink({ deepLinkStatus, isDeferred, data }: attribution.AttributionLink): void {
  // A link that opened the app also arrives through `linkingConfig`, and would be followed twice.
  if (deepLinkStatus === 'NOT_FOUND' || isDeferred === false || !data?.deep_link_value) return;
  void storage.setData(Key.deferredDeepLink, data.deep_link_value);
}
