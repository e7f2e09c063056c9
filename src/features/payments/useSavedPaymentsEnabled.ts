import { useEffect } from 'react';
import { useNetStorageAccessList } from '#/analytics/useNetStorageAccessList';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { useDecision } from '#/platform/experiments';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/** Whether saved methods are open to this customer, by the experiment or by name. */
export function useSavedPaymentsEnabled(): boolean {
  const [{ enabled }] = useDecision(featureFlags.showSavedPayments);
  const { getAccessList, userHasAccess } = useNetStorageAccessList(featureFlags.showSavedPayments);
  const { data: customer } = useGetCustomerInfo();

  useEffect(() => void getAccessList(), [getAccessList]);

  return enabled || userHasAccess(customer?.customerId);
}
