import { useEffect } from 'react';
import { onInAppMessage } from '#/platform/marketing';

/** Subscribes to in-app messages. The marketing service displays them itself. */
export function useBrazeInAppMessaging(): void {
  useEffect(() => onInAppMessage(() => {}), []);
}
