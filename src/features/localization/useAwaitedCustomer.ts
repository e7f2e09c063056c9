import { patience } from 'client-core';
import { useState } from 'react';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

/** A member's profile, and whether to wait for it. After a failure it is requested again in the background. */
export function useAwaitedCustomer() {
  const { data: customer, isLoading, isError } = useGetCustomerInfo();
  const [hasFailed, setHasFailed] = useState(false);
  if (isError && !hasFailed) setHasFailed(true);
  // An address can be entered without knowing the saved ones.
  const hasWaited = useHasPassed(patience, isLoading);
  return { customer, isAwaited: isLoading && !hasFailed && !hasWaited };
}
