import { loyaltyApiAccount } from 'client-core';
import { analyticsOf } from '#/analytics/useAnalytics';
import * as marketing from '#/platform/marketing';
import { checkNotificationPermission } from '#/platform/notifications';
import type { OrderReport } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { attempt } from './attempt';
import { underId } from './sentOrder';

/** Reports a placed order to analytics and marketing, and refreshes the member's points. */
export const reportPurchase =
  (purchase: OrderReport, orderId: string) =>
  (dispatch: AppDispatch, getState: () => RootState): void => {
    void attempt('logPurchase', () => analyticsOf(getState).logPurchase(...underId(purchase, orderId)));
    void attempt('checkNotifications', tellMarketing);
    void attempt('getPoints', () => {
      const { getPoints } = loyaltyApiAccount.endpoints;
      if (getState().customer.isGuest) return;
      return dispatch(getPoints.initiate(undefined, { forceRefetch: true, subscribe: false }));
    });
  };

async function tellMarketing(): Promise<void> {
  marketing.recordEvent('order_placed_successfully');
  const { status } = await checkNotificationPermission();
  marketing.recordEvent('_post_succesful_order', { push_permissions_status: status });
}
