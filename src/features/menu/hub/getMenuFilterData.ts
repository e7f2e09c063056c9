import { featureFlags } from '#/foundation/featureFlags';
import { flagsToArrive, getOptimizelyInstance } from '#/foundation/getOptimizelyInstance';
import { type MenuHubFilterData, toMenuHubFilterData } from './menuHubRecords';

/** The menu's layout for code outside components, once the experiment service has answered. */
export async function getMenuFilterData(): Promise<MenuHubFilterData | undefined> {
  await flagsToArrive();
  const { menuHubSectionLengths } = featureFlags;
  if (!getOptimizelyInstance.isFeatureEnabled(menuHubSectionLengths)) return undefined;
  return toMenuHubFilterData(getOptimizelyInstance.getFeatureVariables(menuHubSectionLengths));
}
