import { createInstance, enums, OptimizelyProvider, setLogLevel, useDecision } from '@optimizely/react-sdk';
import { flagFile } from '#/platform/browser/flagFile';
import { record } from '#/platform/browser/recorded';
import type { ExperimentSettings } from '#/platform/experiments';

/** The service's real client, using the repository's own flag file. Nothing is sent; events are recorded instead. */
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
