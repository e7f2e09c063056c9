import { useGetMenuHubQuery } from 'client-core';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useMenuHubRequest } from './hub/useMenuHubRequest';

/** Requests the store's menu once the screen's transition is over. The menu itself is shown from the menu slice. */
export function useMenuDataLean() {
  const request = useMenuHubRequest();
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
