import { type MenuHubFilterData, toMenuHubFilterData } from '#/features/product-cards/menuHubRecords';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { flagsToArrive, getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';

/** The menu's layout from the experiment service, for code outside components. */
export async function getMenuFilterData(): Promise<MenuHubFilterData | undefined> {
  await flagsToArrive();
  const { menuHubSectionLengths } = featureFlags;
  if (!getOptimizelyInstance.isFeatureEnabled(menuHubSectionLengths)) return undefined;
  return toMenuHubFilterData(getOptimizelyInstance.getFeatureVariables(menuHubSectionLengths));
}
