import { createExperimentClient } from '#/platform/experiments';
import { randomUUID } from '#/platform/randomUUID';
import { appConfigs } from './appConfigs';

/** The app's only client of the experiment service. Despite its name, this is the client and not a function. */
export const getOptimizelyInstance = createExperimentClient(appConfigs.optimizelyConfig);

/** Resolves when the feature flags have arrived from the network, or after three seconds. */
export const flagsToArrive = () => getOptimizelyInstance.onReady({ timeout: 3000 });

/** Every start of the app is a new user. */
export const optimizelyUser = { id: randomUUID() };
