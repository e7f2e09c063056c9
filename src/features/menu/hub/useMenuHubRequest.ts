import type { MenuHubRequest } from 'client-core';
import { toMenuHubFilterData } from '#/features/product-cards/menuHubRecords';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** The arguments for requesting the store's menu. All screens use the same ones, so they share one cached answer. */
export function useMenuHubRequest(): MenuHubRequest {
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const occasion = useAppSelector(appStateSelectors.occasionSelector);
  const [{ enabled, variables }] = useDecision(featureFlags.menuHubSectionLengths, { autoUpdate: true });
  return { storeNumber, occasion, filterData: enabled ? toMenuHubFilterData(variables) : undefined };
}
