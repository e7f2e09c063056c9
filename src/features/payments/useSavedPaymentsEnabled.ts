import { useEffect } from 'react';
import { useNetStorageAccessList } from '#/analytics/useNetStorageAccessList';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/** Whether this customer can save payment methods, by a feature flag or an access list. */
export function useSavedPaymentsEnabled(): boolean {
  const [{ enabled }] = useDecision(featureFlags.showSavedPayments);
  const { getAccessList, userHasAccess } = useNetStorageAccessList(featureFlags.showSavedPayments);
  const { data: customer } = useGetCustomerInfo();

  useEffect(() => void getAccessList(), [getAccessList]);

  return enabled || userHasAccess(customer?.customerId);
}
