import { appConfigs } from '#/foundation/appConfigs';
import { createExperimentClient } from '#/platform/experiments';
import { randomUUID } from '#/platform/randomUUID';

/** The one client of the experiment service: the client itself, not a function. */
export const getOptimizelyInstance = createExperimentClient(appConfigs.optimizelyConfig);

/** Every start of the app is a new user. */
export const optimizelyUser = { id: randomUUID() };
