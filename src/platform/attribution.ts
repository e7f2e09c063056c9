import appsFlyer, { type InitSDKOptions } from 'react-native-appsflyer';

export type AttributionSettings = InitSDKOptions;

export type AttributionHandlers = {
  onConversionFailure: (failure: unknown) => void;
  onDeepLink: (link: AttributionLink) => void;
};

export type AttributionLink = {
  deepLinkStatus: string;
  /** The customer installed the app after pressing the link. A link that isn't deferred also opens the app itself. */
  isDeferred?: boolean;
  data?: { deep_link_value?: string };
};

/** Starts the service, which then reports deferred links. Rejects when it can't start. */
export async function startAttribution(
  settings: AttributionSettings,
  { onConversionFailure, onDeepLink }: AttributionHandlers,
): Promise<void> {
  appsFlyer.onInstallConversionFailure(onConversionFailure);
  appsFlyer.onDeepLink(onDeepLink);
  await appsFlyer.initSdk(settings);
}

/** Passes on the push token, with which the service notices when the app is uninstalled. */
export function setUninstallToken(token: string): Promise<void> {
  return new Promise((resolve) => appsFlyer.updateServerUninstallToken(token, () => resolve()));
}
