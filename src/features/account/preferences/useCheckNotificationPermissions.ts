import { useEffect, useEffectEvent, useState } from 'react';
import { handOverPushPermission } from '#/features/marketing/handOverPushPermission';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { openAppSettings } from '#/platform/links';
import { checkNotificationPermission, requestNotificationPermission } from '#/platform/notifications';
import { useAppState } from '#/state/useAppState';
import { useAsyncAction } from '#/state/useAsyncAction';

const file = 'useCheckNotificationPermissions';

/** Whether notifications are allowed, checked again on each return to the app, and the action to change that. */
export function useCheckNotificationPermissions() {
  const { appState } = useAppState();
  const [hasPushNotifcationPermissions, setHasPermissions] = useState(false);
  const { loading: isPushNotifcationLoading, fireAction: checkPushPermissions } = useAsyncAction(async () => {
    try {
      setHasPermissions(handOverPushPermission(await checkNotificationPermission(), file));
    } catch (error) {
      report(error);
    }
  });

  const check = useEffectEvent(checkPushPermissions);
  useEffect(() => {
    if (appState === 'active') void check();
  }, [appState]);

  const requestPushNotifcations = async () => {
    try {
      const isAllowed = handOverPushPermission(await requestNotificationPermission(), file);
      setHasPermissions(isAllowed);
      // Once refused or granted, the permission can only be changed in the phone's settings.
      if (!isAllowed || hasPushNotifcationPermissions) await openAppSettings();
    } catch (error) {
      report(error);
    }
  };

  return {
    isPushNotifcationLoading,
    hasPushNotifcationPermissions,
    requestPushNotifcations: () => void requestPushNotifcations(),
  };
}

function report(message: unknown): void {
  recordAppError({ file, location: 'android FCM Token Fetch', message });
}
