import { useUpdateTipMutation } from 'client-core';
import { useEffect } from 'react';
import checkoutSelectors from '#/state/checkoutSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/**
 * Takes the tip out of an order whose tip is given by hand, also one that was still on its way when the customer chose
 * so. Tells whether that is under way.
 */
export function useTipByHand(isByHand: boolean): boolean {
  const [updateTip, { isLoading }] = useUpdateTipMutation();
  const tip = useAppSelector(orderSelectors.cartTip);
  // The order itself sees to its tip.
  const isPlacingOrder = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  useEffect(() => {
    if (isByHand && tip && !isPlacingOrder) void updateTip(0);
  }, [isByHand, isPlacingOrder, tip, updateTip]);
  return isLoading;
}
