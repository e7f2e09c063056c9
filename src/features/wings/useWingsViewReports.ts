/*
 * Sends analytics events about the shown wings whenever the list of wings changes. The route's
 * parameters decide which events go out and supply the deal's id and name, and a ref keeps the
 * promotion event to one per mounted screen.
 */
import { useRoute } from '@react-navigation/native';
import type { MenuProduct } from 'client-core';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import type { RouteOf } from '#/navigation/routes';

const { transformProductsToFirebaseAnalyticsItem } = analyticsUtils;

/** Reports the wings that the customer sees, and once the promotion that led here. */
export function useWingsViewReports(wings: MenuProduct[]): void {
  const { dealId, dealName, lineupItem, shouldLogSelectItem } =
    useRoute<RouteOf<'WingsScreen'>>().params ?? {};
  const { logSelectItem, logViewWingsBuilder, logViewPromotion } = useAnalytics();
  const hasReportedPromotion = useRef(false);

  // As an effect event it reads the latest parameters and loggers without making them
  // dependencies, so a new deal name alone sends nothing.
  const report = useEffectEvent(() => {
    const [first] = wings;
    // An empty list reports nothing and leaves the ref unset, so the promotion still goes out when
    // wings arrive later.
    if (!first) return;
    const items = transformProductsToFirebaseAnalyticsItem(wings);
    const promotion = { promotion_id: dealId, promotion_name: dealName };
    if (shouldLogSelectItem && first.price) {
      void logSelectItem({ items, item_list_name: 'Wings', ...promotion });
    }
    void logViewWingsBuilder(wings, dealName, dealId);
    // A lineup item is enough for a promotion; without one, both the deal's id and its name are
    // needed.
    if (hasReportedPromotion.current || !(lineupItem || (dealId && dealName))) return;
    hasReportedPromotion.current = true;
    const promoted = lineupItem ? transformProductsToFirebaseAnalyticsItem([lineupItem]) : items;
    void logViewPromotion({ items: promoted, ...promotion });
  });
  useEffect(() => report(), [wings]);
}
