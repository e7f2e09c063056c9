import { createInstance, enums, OptimizelyProvider, setLogLevel, useDecision } from '@optimizely/react-sdk';

export type { OptimizelyDecision as Decision } from '@optimizely/react-sdk';

export type ExperimentSettings = {
  sdkKey: string;
  environmentKey?: string;
  /** Events that are sent together. */
  eventBatchSize?: number;
  /** Milliseconds after which a smaller batch is sent too. */
  eventFlushInterval?: number;
};

/** Makes the client that fetches the flags and decides them. Make one for the whole run. */
export function createExperimentClient(settings: ExperimentSettings) {
  setLogLevel('error');
  return createInstance(settings);
}

/** The notification that a client's `notificationCenter` sends for each decision. */
export const decisionNotification = enums.NOTIFICATION_TYPES.DECISION;

export { OptimizelyProvider as ExperimentProvider, useDecision };
