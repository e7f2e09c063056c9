import { useGetMenuHubQuery } from 'client-core';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { useMenuHubRequest } from './hub/useMenuHubRequest';

/** Asks for the store's menu once the screen has come in. What it brings is shown from the menu state. */
export function useMenuDataLean() {
  const request = useMenuHubRequest();
  const hasComeIn = useScreenIsFocused();

  const { isLoading, isFetching, error } = useGetMenuHubQuery(request, {
    skip: !hasComeIn,
    // The menu itself would only make the screen render again. A request that is still to start counts as running.
    selectFromResult: ({ isUninitialized, isLoading, isFetching, error }) => ({
      isLoading: isLoading || isUninitialized,
      isFetching: isFetching || isUninitialized,
      error,
    }),
  });

  return { isLoading: isLoading || !hasComeIn, isFetching: isFetching || !hasComeIn, error, hasComeIn };
}
