import { createInstance, enums, OptimizelyProvider, setLogLevel, useDecision } from '@optimizely/react-sdk';
import type { ExperimentSettings } from '#/platform/experiments';
import { flagFile } from '#/platform/flagFile';
import { record } from '#/platform/recorded';

/** The service's own client on the flag file of the repository; it sends nothing, and keeps what it would send. */
export function createExperimentClient({ eventBatchSize, eventFlushInterval }: ExperimentSettings) {
  setLogLevel('error');
  const client = createInstance({
    datafile: flagFile(globalThis.__flags),
    eventBatchSize,
    eventFlushInterval,
    eventDispatcher: { dispatchEvent: (_event, done) => done({ statusCode: 200 }) },
  });
  client.track = (...args) => record('experiments', 'track', ...args);
  return client;
}

export const decisionNotification = enums.NOTIFICATION_TYPES.DECISION;

export { OptimizelyProvider as ExperimentProvider, useDecision };
