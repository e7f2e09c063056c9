import { useState } from 'react';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

/** Milliseconds. After that, the customer can type an address without seeing the saved ones. */
const patience = 10_000;

/** A member's record, and whether to keep waiting for it. Later retries happen in the background. */
export function useAwaitedCustomer() {
  const { data: customer, isLoading } = useGetCustomerInfo();
  const [isAwaited, setIsAwaited] = useState(isLoading);
  const hasWaited = useHasPassed(patience);
  if (isAwaited && (!isLoading || hasWaited)) setIsAwaited(false);
  return { customer, isAwaited };
}
