import {
  AuthorizationStatus,
  getMessaging,
  getToken,
  hasPermission,
  requestPermission,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

export type NotificationPermission = { status: 'granted' | 'limited' | 'denied' | 'undetermined' };

/** The address of this phone for push notifications; empty when it has none. */
export async function getPushToken(): Promise<string> {
  return (await getToken(getMessaging())) ?? '';
}

export async function checkNotificationPermission(): Promise<NotificationPermission> {
  return { status: statusOf(await hasPermission(getMessaging())) };
}

/** Asks the customer where the system allows it, and answers with what holds afterwards. */
export async function requestNotificationPermission(): Promise<NotificationPermission> {
  if (Platform.OS === 'android') {
    // Older systems grant it without a question.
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
