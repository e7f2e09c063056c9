import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useLookForOrder } from './useLookForOrder';

/** Follows the order placed last, over the menu. What it draws is read once there is an order. */
export function OrderConfirmationActionSheet() {
  const order = useAppSelector(appStateSelectors.mostRecentOrderSelector);
  useLookForOrder();
  if (!order?.orderId) return null;
  const { TrackedOrderSheet } = require('./TrackedOrderSheet') as typeof import('./TrackedOrderSheet');
  return <TrackedOrderSheet key={order.orderId} order={order} />;
}
