import { brand, modelName, osName, osVersion } from 'expo-device';
import { browserStore } from '#/platform/browserStore';
import type { DeviceFacts } from '#/platform/device';
import { appVersion, buildNumber } from '#/platform/settings';

export const device: DeviceFacts = {
  versionName: appVersion,
  buildNumber,
  // Taking the browser's own description apart costs more than all other facts, and few ask for it.
  get brand() {
    return brand ?? 'Browser';
  },
  get model() {
    return modelName ?? 'Browser';
  },
  get osName() {
    return osName ?? '';
  },
  get osVersion() {
    return osVersion ?? '';
  },
};

export async function getDeviceId(): Promise<string> {
  const ids = browserStore('device:');
  const id = ids.get('id') ?? `browser-${Math.random().toString(36).slice(2)}`;
  ids.set('id', id);
  return id;
}
