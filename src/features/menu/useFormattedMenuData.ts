import { useGetMenuHubQuery } from 'client-core';
import { useQueryRetries } from '#/navigation/useRetries';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { generateCategories } from './generateCategories';
import { useMenuHubRequest } from './hub/useMenuHubRequest';

/**
 * The store's menu, with an entry for each category. Sends the same request as the menu screen, to share its cached
 * answer.
 */
export function useFormattedMenuData() {
  const request = useMenuHubRequest();
  const hasComeIn = useScreenIsFocused();
  const query = useGetMenuHubQuery(request, { skip: !hasComeIn });
  useQueryRetries(query);
  const { data, isError, isFetching, isLoading, isUninitialized, refetch } = query;
  return {
    ...generateCategories(data),
    isLoading: isLoading || isUninitialized,
    isFailed: isError && !isFetching,
    retry: () => void refetch(),
  };
}
