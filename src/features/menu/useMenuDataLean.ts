import { type MenuHubRequest, useGetMenuHubQuery } from 'client-core';
import { useAsLastSeen } from '#/navigation/useAsLastSeen';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useMenuHubRequest } from './hub/useMenuHubRequest';

/** Requests the store's menu once the screen's transition is over. The menu itself is shown from the menu slice. */
export function useMenuDataLean() {
  const request = useRequestInView(useMenuHubRequest());
  const hasComeIn = useScreenIsFocused();

  const { isLoading, isFetching, error } = useGetMenuHubQuery(request, {
    skip: !hasComeIn,
    // Leaves out the menu, which would only cause more renders. A request that hasn't started yet counts as running,
    // but not one that renews the menu in view.
    selectFromResult: ({ currentData, isUninitialized, isLoading, isFetching, error }) => ({
      isLoading: isLoading || isUninitialized,
      isFetching: (isFetching && !currentData) || isUninitialized,
      error,
    }),
  });

  return { isLoading: isLoading || !hasComeIn, isFetching: isFetching || !hasComeIn, error, hasComeIn };
}

/**
 * Keeps the store and occasion of the menu while another screen covers it. On the landing screen, the customer can still
 * go back without changing either.
 */
function useRequestInView(request: MenuHubRequest): MenuHubRequest {
  const storeNumber = useAsLastSeen(request.storeNumber);
  const occasion = useAsLastSeen(request.occasion);
  return { ...request, storeNumber, occasion };
}
