import { createInstance, enums, OptimizelyProvider, setLogLevel, useDecision } from '@optimizely/react-sdk';

export type { OptimizelyDecision as Decision } from '@optimizely/react-sdk';

export type ExperimentSettings = {
  sdkKey: string;
  environmentKey?: string;
  /** How many events are sent together. */
  eventBatchSize?: number;
  /** Milliseconds after which a smaller batch is sent too. */
  eventFlushInterval?: number;
};

/** Creates the client that fetches and decides the feature flags. Create only one. */
export function createExperimentClient(settings: ExperimentSettings) {
  setLogLevel('error');
  return createInstance(settings);
}

/** The type of the notification that is sent for each decision. */
export const decisionNotification = enums.NOTIFICATION_TYPES.DECISION;

export { OptimizelyProvider as ExperimentProvider, useDecision };
