import type * as phone from '#/platform/attribution';
import { hears, recorder } from '#/platform/browser/recorded';

const told = recorder<typeof phone>('attribution');
const start = told('startAttribution', async () => {});
const onDeepLink = hears<phone.AttributionLink>('attribution.deepLink');
const onConversionFailure = hears<unknown>('attribution.conversionFailure');

export function startAttribution(
  settings: phone.AttributionSettings,
  handlers: phone.AttributionHandlers,
): Promise<void> {
  onDeepLink(handlers.onDeepLink);
  onConversionFailure(handlers.onConversionFailure);
  return start(settings, handlers);
}

export const setUninstallToken = told('setUninstallToken', async () => {});
