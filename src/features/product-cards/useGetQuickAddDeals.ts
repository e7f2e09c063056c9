import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import { type FilterListIdRecord, useGetQuickAddDealsQuery } from './newProductsAPI';

const none: FilterListIdRecord = {};

/** The ids of the deals that can be added with one tap. */
export function useGetQuickAddDeals(): FilterListIdRecord {
  const [{ enabled }] = useDecision(featureFlags.dealsQuickAddFeature);
  const { data } = useGetQuickAddDealsQuery(undefined, { skip: !enabled });
  return (enabled && data) || none;
}
