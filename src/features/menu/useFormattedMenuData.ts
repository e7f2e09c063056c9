import { useGetMenuHubQuery } from 'client-core';
import { useScreenIsFocused } from '#/navigation/useScreenIsFocused';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { generateCategories } from './generateCategories';
import { useMenuHubFilterData } from './hub/useMenuHubFilterData';

/** The store's menu, a slot for each category. Asks as the menu screen does, and so shares its cached answer. */
export function useFormattedMenuData() {
  const storeNumber = useAppSelector(orderSelectors.storeNumberSelector) ?? '';
  const occasion = useAppSelector(appStateSelectors.occasionSelector);
  const filterData = useMenuHubFilterData();
  const hasSettled = useScreenIsFocused();
  const { data, isError, isFetching, isLoading, isUninitialized, refetch } = useGetMenuHubQuery(
    { storeNumber, occasion, filterData },
    { skip: !hasSettled },
  );
  return {
    ...generateCategories(data),
    isLoading: isLoading || isUninitialized,
    isFailed: isError && !isFetching,
    retry: () => void refetch(),
  };
}
