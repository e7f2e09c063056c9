import { useIsFocused } from '@react-navigation/native';
import { type MenuHubRequest, useGetMenuHubQuery } from 'client-core';
import { useState } from 'react';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useMenuHubRequest } from './hub/useMenuHubRequest';

/** Requests the store's menu once the screen's transition is over. The menu itself is shown from the menu slice. */
export function useMenuDataLean() {
  const request = useRequestInView(useMenuHubRequest());
  const hasComeIn = useScreenIsFocused();

  const { isLoading, isFetching, error } = useGetMenuHubQuery(request, {
    skip: !hasComeIn,
    // Leaves out the menu, which would only cause more renders. A request that hasn't started yet counts as running.
    selectFromResult: ({ isUninitialized, isLoading, isFetching, error }) => ({
      isLoading: isLoading || isUninitialized,
      isFetching: isFetching || isUninitialized,
      error,
    }),
  });

  return { isLoading: isLoading || !hasComeIn, isFetching: isFetching || !hasComeIn, error, hasComeIn };
}

/**
 * Keeps the store and occasion of the menu while another screen covers it. On the landing screen, the customer can still
 * go back without changing either.
 */
function useRequestInView({ storeNumber, occasion, ...request }: MenuHubRequest): MenuHubRequest {
  const isFocused = useIsFocused();
  const [shown, setShown] = useState({ storeNumber, occasion });
  if (isFocused && (shown.storeNumber !== storeNumber || shown.occasion !== occasion)) {
    setShown({ storeNumber, occasion });
  }
  return { ...request, ...shown };
}
