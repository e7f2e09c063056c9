/*
 * Listens for the experiment client's decisions while a flag allows it, and turns each new one
 * into an analytics event. Decisions pass from the listener through a microtask to `report`, which
 * filters out repeats.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { decisionNotification, useDecision } from '#/platform/experiments';
import { useAnalytics } from './useAnalytics';

/** A decision as the service reports it. Only flag decisions have a key. */
type Notification = { userId: string; decisionInfo: FlagDecision };
type FlagDecision = { flagKey?: string; ruleKey?: string; variationKey?: string; enabled?: boolean };

/** Reports each distinct flag decision once. */
export function useOptimizelyNotificationListener(): void {
  const { logOptimizelyExposureEvent } = useAnalytics();
  const [{ enabled: isListening }] = useDecision(featureFlags.optimizelyListener);
  // Kept for the life of the component, so turning the listener off and on doesn't repeat reports.
  const [reported] = useState(() => new Set<string>());

  const report = useEffectEvent(({ flagKey, ruleKey, variationKey, enabled }: FlagDecision) => {
    if (!flagKey) return;
    const params = { flagKey, ruleKey, variationKey, enabled };
    // The whole outcome is the key: the same flag with another variation is reported again.
    const key = JSON.stringify(params);
    if (reported.has(key)) return;
    reported.add(key);
    // The prefix takes 20 of the 40 characters, so longer flag keys are cut; `params` keeps the
    // full key.
    const eventName = `optimizely_exposure_${flagKey.replaceAll('-', '_')}`.slice(0, 40);
    void logOptimizelyExposureEvent({ eventName, params });
  });

  useEffect(() => {
    if (!isListening) return;
    const { notificationCenter } = getOptimizelyInstance;
    const id = notificationCenter.addNotificationListener(
      decisionNotification,
      // Flags are decided during rendering, when nothing may be reported yet.
      ({ decisionInfo }: Notification) => queueMicrotask(() => report(decisionInfo)),
    );
    return () => void notificationCenter.removeNotificationListener(id);
  }, [isListening]);
}
