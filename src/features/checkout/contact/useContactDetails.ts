import { patience, useCustomerLookupMutation } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { useRetries } from '#/navigation/useRetries';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

export type ContactDetails = ReturnType<typeof useContactDetails>;

/** The details of a member's account that the checkout needs. */
export function useContactDetails(setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const { data, isError, isLoading, refetch } = useGetCustomerInfo();
  const customer = isGuest ? undefined : data;
  useRetries(!customer, () => {
    if (isError) void refetch();
  });

  // From then on, the customer may be typing, so that later answers must not replace or move anything.
  const [isShown, setIsShown] = useState(false);
  const subscription = useEmailSubscription(isShown ? undefined : customer?.email, setPromoEmailOptin);
  const hasWaited = useHasPassed(patience);
  if (!isShown && (hasWaited || !(isLoading || subscription.isLoading))) setIsShown(true);

  return { customer, isLoading: !isShown, isSubscribed: subscription.isSubscribed };
}

/** Checks once whether the customer already gets promotional e-mails, and sets the checkbox accordingly. */
function useEmailSubscription(email: string | undefined, setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const [lookUp] = useCustomerLookupMutation();
  const [isAnswered, setIsAnswered] = useState(false);
  const [isSubscribed, setIsSubscribed] = useState(false);
  const settle = useEffectEvent((isOptedIn: boolean) => {
    setIsSubscribed(isOptedIn);
    setPromoEmailOptin(isOptedIn);
  });
  useEffect(() => {
    if (!email) return;
    let isAwaited = true;
    void lookUp({ email }).then(({ data }) => {
      if (!isAwaited) return;
      setIsAnswered(true);
      if (data) settle(Boolean(data.emailOptIn));
    });
    return () => {
      isAwaited = false;
    };
  }, [email, lookUp]);
  return { isLoading: Boolean(email) && !isAnswered, isSubscribed };
}
