import { FailureKind, failureKind, useUpdateTipMutation } from 'client-core';
import { useEffect } from 'react';
import { wait } from '#/foundation/wait';
import checkoutSelectors from '#/state/checkoutSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** Milliseconds. */
const pauseBetweenTries = 2_000;

/**
 * Removes the tip from an order whose tip is given in person, including one that was still being saved when the
 * customer chose that. Returns whether that is in progress.
 */
export function useTipByHand(isByHand: boolean): boolean {
  const [updateTip, { isLoading }] = useUpdateTipMutation();
  const tip = useAppSelector(orderSelectors.cartTip);
  // `placeOrder` handles the tip itself.
  const isPlacingOrder = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  useEffect(() => {
    if (!isByHand || !tip || isPlacingOrder) return;
    let isOver = false;
    const takeOut = async () => {
      while (!isOver) {
        const { error } = await updateTip(0);
        if (!error || failureKind(error) !== FailureKind.UNANSWERED) return;
        await wait(pauseBetweenTries);
      }
    };
    void takeOut();
    return () => {
      isOver = true;
    };
  }, [isByHand, isPlacingOrder, tip, updateTip]);
  return isLoading;
}
