import { useState } from 'react';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

/** Milliseconds. Addresses can be typed without knowing the saved ones. */
const patience = 10_000;

/** A member's record, and whether there is still reason to wait for it. One that fails is asked for again unseen. */
export function useAwaitedCustomer() {
  const { data: customer, isLoading } = useGetCustomerInfo();
  const [isAwaited, setIsAwaited] = useState(isLoading);
  const hasWaited = useHasPassed(patience);
  if (isAwaited && (!isLoading || hasWaited)) setIsAwaited(false);
  return { customer, isAwaited };
}
