import * as Device from 'expo-device';
import { browserStore } from '#/platform/browserStore';
import type { DeviceFacts } from '#/platform/device';
import { appVersion, buildNumber } from '#/platform/settings';

export const device: DeviceFacts = {
  versionName: appVersion,
  buildNumber,
  brand: Device.brand ?? 'Browser',
  model: Device.modelName ?? 'Browser',
  osName: Device.osName ?? '',
  osVersion: Device.osVersion ?? '',
};

export async function getDeviceId(): Promise<string> {
  const ids = browserStore('device:');
  const id = ids.get('id') ?? `browser-${Math.random().toString(36).slice(2)}`;
  ids.set('id', id);
  return id;
}
