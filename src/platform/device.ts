/*
 * Reads the facts about the app and the phone once, when the module loads, with an empty text for
 * each one that is missing. The id is looked up only on request.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export type DeviceFacts = {
  versionName: string;
  buildNumber: string;
  brand: string;
  model: string;
  osName: string;
  osVersion: string;
};

export const device: DeviceFacts = {
  versionName: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  osName: Device.osName ?? '',
  osVersion: Device.osVersion ?? '',
};

/** An id of this phone for the app. Rejects when the phone has none. */
export async function getDeviceId(): Promise<string> {
  const id = Platform.OS === 'ios' ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  // Covers both null and an empty text, so callers never receive an unusable id.
  if (!id) throw new Error('This device has no id');
  return id;
}
