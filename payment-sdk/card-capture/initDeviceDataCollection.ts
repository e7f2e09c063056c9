import { NativeModules } from 'react-native';

type DeviceAnswer = { deviceId?: string; error?: unknown };

type FraudModules = {
  RavelinIOSSdkBridgeModule?: { getDeviceId: (publicApiKey: string) => Promise<DeviceAnswer | undefined> };
  RavelinAndroidSdkBridgeModule?: {
    getDeviceId: (publicApiKey: string, answer: (given: DeviceAnswer) => void) => void;
  };
};

/** Gets this phone's id from the fraud service's native module, if the build has one. Never rejects. */
export async function initDeviceDataCollection(publicApiKey = ''): Promise<string | undefined> {
  const { RavelinIOSSdkBridgeModule: ios, RavelinAndroidSdkBridgeModule: android }: FraudModules =
    NativeModules;
  try {
    const answer =
      (await ios?.getDeviceId(publicApiKey)) ??
      (android && (await new Promise<DeviceAnswer>((resolve) => android.getDeviceId(publicApiKey, resolve))));
    if (answer && !answer.deviceId) throw answer.error;
    return answer?.deviceId;
  } catch (error) {
    // eslint-disable-next-line no-console
    console.debug(error);
    return undefined;
  }
}
