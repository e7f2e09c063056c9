/*
 * Sends a `view_item_list` event when a category's products are present and loading is over. An
 * effect watches both conditions, while the reporting itself sees the latest category data.
 */
import { useEffect, useEffectEvent } from 'react';
import type { CategorySlot } from '#/features/menu/generateCategories';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { useAnalytics } from './useAnalytics';

type ViewedCategory = { data?: Partial<CategorySlot>; isLoading: boolean };

/** Reports the products of a category once they are there. */
export function useCategoryAnalytics({ data, isLoading }: ViewedCategory): void {
  const { logViewItemList } = useAnalytics();
  const products = data?.products;

  const report = useEffectEvent((items: CategorySlot['products']) => {
    void logViewItemList({
      items: analyticsUtils.transformProductsToFirebaseAnalyticsItem(items),
      item_list_id: data?.id,
      item_list_name: data?.name,
    });
  });
  // A new `products` array is reported again, and an empty one is reported too. A changed id or
  // name alone triggers nothing.
  useEffect(() => {
    if (products && !isLoading) report(products);
  }, [products, isLoading]);
}
