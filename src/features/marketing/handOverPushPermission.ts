import { recordAppError } from '#/foundation/reporting/errorReporting';
import { registerPushToken, setPushSubscription } from '#/platform/marketing';
import { getPushToken, type NotificationPermission } from '#/platform/notifications';

/** Tells the marketing service whether it may send notifications, and to which phone. Returns whether it may. */
export function handOverPushPermission({ status }: NotificationPermission, file: string): boolean {
  const isAllowed = status === 'granted' || status === 'limited';
  setPushSubscription(isAllowed ? 'optedIn' : 'unsubscribed');
  if (isAllowed) void handOverToken(file);
  return isAllowed;
}

async function handOverToken(file: string): Promise<void> {
  try {
    const token = await getPushToken();
    if (token) registerPushToken(token);
  } catch (error) {
    recordAppError({ file, location: 'android FCM Token Fetch', message: error });
  }
}
