import { recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/notifications';

const told = recorder<typeof phone>('notifications');

export const getPushToken = told('getPushToken', async () => 'browser-push-token');
export const checkNotificationPermission = told('checkNotificationPermission', async () => ({
  status: 'granted',
}));
export const requestNotificationPermission = told('requestNotificationPermission', async () => ({
  status: 'granted',
}));
