import { useEffect } from 'react';
import { getNextOpeningTime } from '#/foundation/stores/storeHours';
import { appCopy } from '#/foundation/texts/copy';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** Shows a warning that the store takes no orders, neither now nor for later. */
export function useScheduleAheadWarningToast(isFetching: boolean, error: unknown): void {
  const store = useAppSelector(orderSelectors.storeSelector);
  const occasion = useAppSelector(orderSelectors.cartOccassionAsDiningOccasionSelector);
  const hasOccasion = useAppSelector((state) => Boolean(orderSelectors.cartOccassionIdSelector(state)));
  const isCheckoutPossible = useAppSelector(orderSelectors.isCheckoutPossibleSelector);

  const isDue = !isCheckoutPossible && hasOccasion && !isFetching && !error;
  const nextOpening = isDue && store && getNextOpeningTime(store, occasion);

  useEffect(() => {
    if (!isDue) return;
    showToast({
      type: 'errorToast',
      text1: appCopy.cart.scheduleAheadUnavailableFooterText,
      text2: nextOpening ? appCopy.cart.scheduleAheadUnavailableReopenText + nextOpening : '',
      autoHide: false,
      props: { dismissable: true },
    });
  }, [isDue, nextOpening]);
}
