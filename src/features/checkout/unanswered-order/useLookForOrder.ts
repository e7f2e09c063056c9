import { useEffect } from 'react';
import checkoutSelectors from '#/state/checkoutSelectors';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { useAppState } from '#/state/useAppState';
import { latestArrival } from './lookForOrder';
import { settleUnansweredOrder } from './unansweredOrder';

/** Milliseconds between two lookups, while the order is recent and later. */
const pauses = { young: 4_000, old: 30_000 };

/** Keeps looking for an order whose answer was lost, until its fate is known. */
export function useLookForOrder(): void {
  const dispatch = useCustomDispatch();
  const sentAt = useAppSelector(({ appState }) => appState.unansweredOrders[0]?.sentAt);
  const hasSession = useAppSelector(customerSelectors.hasTokenSelector);
  // "Place Order" looks for the order itself.
  const isPlacing = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  // Looks again when the cart becomes empty, since the store may have accepted the order.
  const isCartEmpty = useAppSelector(({ order }) => order.cart?.items.length === 0);
  const { appState } = useAppState();
  const isWaiting = sentAt !== undefined && hasSession && !isPlacing && appState !== 'background';

  useEffect(() => {
    if (!isWaiting) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const look = async () => {
      await dispatch(settleUnansweredOrder());
      const isYoung = Date.now() - sentAt < latestArrival;
      if (!isOver) timer = setTimeout(look, isYoung ? pauses.young : pauses.old);
    };
    void look();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [dispatch, isWaiting, isCartEmpty, sentAt]);
}
