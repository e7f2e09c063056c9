import { useCustomerLookupMutation } from 'client-core';
import { useEffect, useState } from 'react';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import appStateSelectors from '#/state/appStateSelectors';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** Whether to invite a guest to join. Only guests without an account are invited. */
export function useShouldPromptVellRewardsPromo() {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const guest = useAppSelector(appStateSelectors.orderConfimationGuestDetailsSelector);
  const [lookUp, { isLoading }] = useCustomerLookupMutation();
  const [isUnknown, setIsUnknown] = useState(false);

  useEffect(() => {
    let isLatest = true;
    const conclude = (answer: boolean) => {
      if (isLatest) setIsUnknown(answer);
    };
    void triggerMutationWrapper(lookUp({ phone: guest?.guestPhone, email: guest?.guestEmail }), {
      onSuccess: ({ customerExists }) => conclude(customerExists !== true && Boolean(isGuest)),
      onError: () => conclude(false),
    });
    return () => {
      isLatest = false;
    };
  }, [guest, isGuest, lookUp]);

  return {
    shouldPromptVellRewardsPromo: isUnknown && !isLoading,
    estimatedPoints: guest?.estimatedPoints,
  };
}
