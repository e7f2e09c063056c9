import { useCustomerLookupMutation } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

export type ContactDetails = ReturnType<typeof useContactDetails>;

/** Milliseconds. A customer who is kept waiting longer types their details. */
const patience = 10_000;

/** What the account of a customer who isn't a guest tells the checkout. */
export function useContactDetails(setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const { data, isLoading } = useGetCustomerInfo();
  const customer = isGuest ? undefined : data;
  const subscription = useEmailSubscription(customer?.email, setPromoEmailOptin);
  const hasWaited = useHasPassed(patience);
  return {
    customer,
    isLoading: (isLoading || subscription.isLoading) && !hasWaited,
    isSubscribed: subscription.isSubscribed,
  };
}

/** Asks once whether the customer gets promotional e-mails already, and takes that over. */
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
