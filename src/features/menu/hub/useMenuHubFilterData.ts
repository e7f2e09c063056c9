import { type MenuHubFilterData, toMenuHubFilterData } from '#/features/product-cards/menuHubRecords';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';

/** The layout that the experiment service gives the menu hub, if any. All who ask for the hub send it along. */
export function useMenuHubFilterData(): MenuHubFilterData | undefined {
  const [{ enabled, variables }] = useDecision(featureFlags.menuHubSectionLengths, { autoUpdate: true });
  return enabled ? toMenuHubFilterData(variables) : undefined;
}
