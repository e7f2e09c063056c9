import appsFlyer, { type InitSDKOptions } from 'react-native-appsflyer';

export type AttributionSettings = InitSDKOptions;

export type AttributionHandlers = {
  onConversionFailure: (failure: unknown) => void;
  onDeepLink: (link: AttributionLink) => void;
};

export type AttributionLink = {
  deepLinkStatus: string;
  /** The customer had yet to install the app when they pressed the link. Any other one also opens the app itself. */
  isDeferred?: boolean;
  data?: { deep_link_value?: string };
};

/** Starts the service, which then tells of deferred links. Rejects when it can't start. */
export async function startAttribution(
  settings: AttributionSettings,
  { onConversionFailure, onDeepLink }: AttributionHandlers,
): Promise<void> {
  appsFlyer.onInstallConversionFailure(onConversionFailure);
  appsFlyer.onDeepLink(onDeepLink);
  await appsFlyer.initSdk(settings);
}

/** Hands over the push token by which the service notices that the app was removed. Resolves when it has it. */
export function setUninstallToken(token: string): Promise<void> {
  return new Promise((resolve) => appsFlyer.updateServerUninstallToken(token, () => resolve()));
}
