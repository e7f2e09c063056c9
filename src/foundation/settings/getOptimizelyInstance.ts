import { createExperimentClient } from '#/platform/experiments';
import { randomUUID } from '#/platform/randomUUID';
import { appConfigs } from './appConfigs';

/** The one client of the experiment service: the client itself, not a function. */
export const getOptimizelyInstance = createExperimentClient(appConfigs.optimizelyConfig);

/** A phone's flags come over the network, and are waited for no longer than this. */
export const flagsToArrive = () => getOptimizelyInstance.onReady({ timeout: 3000 });

/** Every start of the app is a new user. */
export const optimizelyUser = { id: randomUUID() };
