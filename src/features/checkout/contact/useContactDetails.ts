import { patience, useCustomerLookupMutation } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

export type ContactDetails = ReturnType<typeof useContactDetails>;

/** The details of a member's account that the checkout needs. */
export function useContactDetails(setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const { data, isLoading } = useGetCustomerInfo();
  const customer = isGuest ? undefined : data;
  const subscription = useEmailSubscription(customer?.email, setPromoEmailOptin);
  // After that, the customer can type the details.
  const hasWaited = useHasPassed(patience);
  return {
    customer,
    isLoading: (isLoading || subscription.isLoading) && !hasWaited,
    isSubscribed: subscription.isSubscribed,
  };
}

/** Checks once whether the customer already gets promotional e-mails, and sets the checkbox accordingly. */
function useEmailSubscription(email: string | undefined, setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const [lookUp, { data, isLoading, isUninitialized }] = useCustomerLookupMutation();
  const ask = useEffectEvent(async (address: string) => {
    const answer = await lookUp({ email: address });
    if (answer.data) setPromoEmailOptin(Boolean(answer.data.emailOptIn));
  });
  useEffect(() => {
    if (email) void ask(email);
  }, [email]);
  return {
    isLoading: isLoading || (Boolean(email) && isUninitialized),
    isSubscribed: data?.emailOptIn === true,
  };
}
