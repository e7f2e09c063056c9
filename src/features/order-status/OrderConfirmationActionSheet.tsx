import type { ReactNode } from 'react';
import { useLookForOrder } from '#/features/checkout/unanswered-order/useLookForOrder';
import appStateSelectors from '#/state/appStateSelectors';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/**
 * The sheet that shows the status of the latest order, above the menu. Its code is only loaded once there is an order.
 */
export function OrderConfirmationActionSheet() {
  const order = useAppSelector(appStateSelectors.mostRecentOrderSelector);
  useLookForOrder();
  if (!order?.orderId) return null;
  const { TrackedOrderSheet } = require('./TrackedOrderSheet') as typeof import('./TrackedOrderSheet');
  const sheet = <TrackedOrderSheet key={order.orderId} order={order} />;
  return order.customerId ? <ForMember customerId={order.customerId}>{sheet}</ForMember> : sheet;
}

/** Hides a member's order from others who use the phone after the member has signed out. */
function ForMember({ customerId, children }: { customerId: string; children: ReactNode }) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const { data: customer, isLoading } = useGetCustomerInfo();
  const isAnother = customer !== undefined && customer.customerId !== customerId;
  return isGuest || isLoading || isAnother ? null : children;
}
