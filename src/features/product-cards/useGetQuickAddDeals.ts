import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import { type FilterListIdRecord, useGetQuickAddDealsQuery } from './newProductsAPI';

const none: FilterListIdRecord = {};

/** The deals that go into the cart without anything to build, by their ids. */
export function useGetQuickAddDeals(): FilterListIdRecord {
  const [{ enabled }] = useDecision(featureFlags.dealsQuickAddFeature);
  const { data } = useGetQuickAddDealsQuery(undefined, { skip: !enabled });
  return (enabled && data) || none;
}
