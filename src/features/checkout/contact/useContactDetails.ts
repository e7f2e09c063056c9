import { patience, useCustomerLookupMutation } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { useQueryRetries } from '#/navigation/useRetries';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { useHasPassed } from '#/state/useHasPassed';

export type ContactDetails = ReturnType<typeof useContactDetails>;

/** The details of a member's account that the checkout needs. */
export function useContactDetails(setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const query = useGetCustomerInfo();
  useQueryRetries(query);
  const customer = isGuest ? undefined : query.data;

  // Once the form is shown, the customer may be typing, so later answers must not replace or move anything.
  const [isShown, setIsShown] = useState(false);
  const subscription = useEmailSubscription(isShown ? undefined : customer?.email, setPromoEmailOptin);
  const hasWaited = useHasPassed(patience);
  if (!isShown && (hasWaited || !(query.isLoading || subscription.isLoading))) setIsShown(true);

  return { customer, isLoading: !isShown, isSubscribed: subscription.isSubscribed };
}

/** Checks once whether the customer already gets promotional e-mails, and sets the checkbox accordingly. */
function useEmailSubscription(email: string | undefined, setPromoEmailOptin: (isOptedIn: boolean) => void) {
  const [lookUp] = useCustomerLookupMutation();
  /** Undefined until the service has answered. */
  const [isSubscribed, setIsSubscribed] = useState<boolean>();
  const setCheckbox = useEffectEvent(setPromoEmailOptin);
  useEffect(() => {
    if (!email) return;
    let isAwaited = true;
    void lookUp({ email }).then(({ data }) => {
      if (!isAwaited) return;
      setIsSubscribed(data?.emailOptIn === true);
      if (data) setCheckbox(data.emailOptIn === true);
    });
    return () => {
      isAwaited = false;
    };
  }, [email, lookUp]);
  return { isLoading: Boolean(email) && isSubscribed === undefined, isSubscribed };
}
