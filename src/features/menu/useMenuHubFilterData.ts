import { featureFlags } from '#/foundation/featureFlags';
import { useDecision } from '#/platform/experiments';
import type { MenuHubFilterData } from './menuHubRecords';

/** The layout that the experiment service gives the menu hub, if any. All who ask for the hub send it along. */
export function useMenuHubFilterData(): MenuHubFilterData | undefined {
  const [{ enabled, variables }] = useDecision(featureFlags.menuHubSectionLengths, { autoUpdate: true });
  if (!enabled) return undefined;
  const { menu_sections: menuSections, featured_ids: featuredIds } = variables;
  return { menuSections, featuredIds } as MenuHubFilterData;
}
