import { browserStore } from '#/platform/browser/browserStore';
import type { DeviceFacts } from '#/platform/device';
import { appVersion, buildNumber } from '#/platform/settings';

/** The browser's user agent isn't parsed, because that would slow down every start for little use. */
export const device: DeviceFacts = {
  versionName: appVersion,
  buildNumber,
  brand: 'Browser',
  model: 'Browser',
  osName: 'Browser',
  osVersion: '',
};

export async function getDeviceId(): Promise<string> {
  const ids = browserStore('device:');
  const id = ids.get('id') ?? `browser-${Math.random().toString(36).slice(2)}`;
  ids.set('id', id);
  return id;
}
