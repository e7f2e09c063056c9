import { useGetMenuHubQuery } from 'client-core';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import { generateCategories } from './generateCategories';
import { useMenuHubRequest } from './hub/useMenuHubRequest';

/** The store's menu, a slot for each category. Asks as the menu screen does, and so shares its cached answer. */
export function useFormattedMenuData() {
  const request = useMenuHubRequest();
  const hasComeIn = useScreenIsFocused();
  const { data, isError, isFetching, isLoading, isUninitialized, refetch } = useGetMenuHubQuery(request, {
    skip: !hasComeIn,
  });
  return {
    ...generateCategories(data),
    isLoading: isLoading || isUninitialized,
    isFailed: isError && !isFetching,
    retry: () => void refetch(),
  };
}
