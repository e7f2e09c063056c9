import { useEffect } from 'react';
import { onInAppMessage } from '#/platform/marketing';

/** Keeps the app subscribed to in-app messages, which the marketing service shows by itself. */
export function useBrazeInAppMessaging(): void {
  useEffect(() => onInAppMessage(() => {}), []);
}
