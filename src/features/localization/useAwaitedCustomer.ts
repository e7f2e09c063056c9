import { useState } from 'react';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

/** Milliseconds. An address can be entered without knowing the saved ones. */
const patience = 10_000;

/** A member's profile, and whether to wait for it. After a failure it is requested again in the background. */
export function useAwaitedCustomer() {
  const { data: customer, isLoading, isError } = useGetCustomerInfo();
  const [hasFailed, setHasFailed] = useState(false);
  if (isError && !hasFailed) setHasFailed(true);
  const hasWaited = useHasPassed(patience, isLoading);
  return { customer, isAwaited: isLoading && !hasFailed && !hasWaited };
}
