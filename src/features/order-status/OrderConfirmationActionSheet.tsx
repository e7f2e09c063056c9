import { useLookForOrder } from '#/features/checkout/unanswered-order/useLookForOrder';
import { getMostRecentOrder } from '#/foundation/getMostRecentOrder';
import appStateSelectors from '#/state/appStateSelectors';
import type { PlacedOrder } from '#/state/appStateSlice';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';

/**
 * The sheet that shows the status of the latest order, above the menu. Its code is only loaded once there is an order.
 */
export function OrderConfirmationActionSheet() {
  const orders = useAppSelector(appStateSelectors.placedOrdersSelector);
  useLookForOrder();
  return orders.length > 0 && <LatestOrder orders={orders} />;
}

/** Hides a member's order from others who use the phone after the member has signed out. */
function LatestOrder({ orders }: { orders: PlacedOrder[] }) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const { data: customer } = useGetCustomerInfo();
  const isOwn = ({ customerId, isOwnerGone }: PlacedOrder) => {
    if (customerId === undefined) return true;
    if (isGuest) return false;
    return customer && customerId ? customer.customerId === customerId : !isOwnerGone;
  };
  const order = getMostRecentOrder(orders.filter(isOwn));
  if (!order?.orderId) return null;
  const { TrackedOrderSheet } = require('./TrackedOrderSheet') as typeof import('./TrackedOrderSheet');
  return <TrackedOrderSheet key={order.orderId} order={order} />;
}
