import { type FilterListIdRecord, useGetQuickAddDealsQuery } from '#/features/menu/hub/newProductsAPI';
import { featureFlags } from '#/foundation/featureFlags';
import { useDecision } from '#/platform/experiments';

const none: FilterListIdRecord = {};

/** The deals that go into the cart without anything to build, by their ids. */
export function useGetQuickAddDeals(): FilterListIdRecord {
  const [{ enabled }] = useDecision(featureFlags.dealsQuickAddFeature);
  const { data } = useGetQuickAddDealsQuery(undefined, { skip: !enabled });
  return (enabled && data) || none;
}
