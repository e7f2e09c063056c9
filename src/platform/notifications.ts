import {
  AuthorizationStatus,
  getMessaging,
  getToken,
  hasPermission,
  requestPermission,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

export type NotificationPermission = { status: 'granted' | 'limited' | 'denied' | 'undetermined' };

/** This phone's token for push notifications, or an empty text. */
export async function getPushToken(): Promise<string> {
  return (await getToken(getMessaging())) ?? '';
}

export async function checkNotificationPermission(): Promise<NotificationPermission> {
  return { status: statusOf(await hasPermission(getMessaging())) };
}

/** Asks the customer for permission if the system allows it, and returns the resulting permission. */
export async function requestNotificationPermission(): Promise<NotificationPermission> {
  if (Platform.OS === 'android') {
    // Older versions of Android don't need permission.
    if (Platform.Version >= 33) {
      await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
    }
    return checkNotificationPermission();
  }
  const status = await requestPermission(getMessaging(), { alert: true, sound: true, badge: true });
  return { status: statusOf(status) };
}

function statusOf(status: number): NotificationPermission['status'] {
  if (status === AuthorizationStatus.AUTHORIZED) return 'granted';
  if (status === AuthorizationStatus.NOT_DETERMINED) return 'undetermined';
  return status === AuthorizationStatus.DENIED ? 'denied' : 'limited';
}
