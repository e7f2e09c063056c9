/*
 * Waits once after mounting for the session recording to be ready and then passes its details on,
 * while the children render without waiting.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import * as crashReporting from '#/platform/crashReporting';
import * as monitoring from '#/platform/monitoring';
import { whenReplayReady } from '#/platform/sessionReplay';

/** Hands the recorded session's id and address to monitoring, crash reports and analytics. */
export function FullStoryProvider({ children }: { children: ReactNode }) {
  const { setDefaultEventParameters } = useAnalytics();

  // The steps run in order, so a failure skips the ones after it: if the crash report rejects the
  // id, the address is set nowhere. The error is recorded and the app carries on.
  const handOver = useEffectEvent(async () => {
    try {
      const { sessionId, replayUrl } = await whenReplayReady();
      monitoring.setAttribute('FullStorySessionID', sessionId);
      await crashReporting.setAttribute('FullStorySessionID', sessionId);
      monitoring.setAttribute('FullStorySessionURL', replayUrl);
      await crashReporting.setAttribute('FullStorySessionURL', replayUrl);
      setDefaultEventParameters({ fullstory_url: replayUrl });
    } catch (error) {
      recordAppError({ file: 'App', location: 'fullstoryOnReady', message: error });
    }
  });

  useEffect(() => void handOver(), []);

  return children;
}
