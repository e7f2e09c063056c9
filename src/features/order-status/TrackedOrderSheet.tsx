import { StepStatus, useOrderStatusQuery } from 'client-core';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { useRetriesOutsideScreens } from '#/navigation/useRetries';
import { takeBackButton } from '#/platform/backButton';
import { BottomSheet, type BottomSheetHandle } from '#/platform/bottomSheet';
import { recordEvent } from '#/platform/sessionReplay';
import appStateSelectors from '#/state/appStateSelectors';
import {
  type PlacedOrder,
  removePlacedOrder,
  resetOrderActionSheet,
  setIsActionSheetVisible,
  setShowFullActionSheet,
} from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { useAppState } from '#/state/useAppState';
import { OrderDetailsSection } from './OrderDetailsSection';
import { isLongPast, isScheduledAhead } from './orderTimes';

/** Milliseconds between two requests for an order's status. */
export const PollingInterval = { REGULAR: 120_000, SCHEDULED_AHEAD: 1_800_000 } as const;

/** The status sheet of one order. It is mounted until the order is over. */
export function TrackedOrderSheet({ order }: { order: PlacedOrder }) {
  const { orderId, promisedTime, isAsap } = order;
  const dispatch = useCustomDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const sheet = useRef<BottomSheetHandle>(null);
  const [isExpanded, setIsExpanded] = useState(false);
  // Determined once, so that a scheduled order stays one as its time approaches.
  const [isAhead] = useState(() => !isAsap && isScheduledAhead(promisedTime));
  const isOnMenu = useAppSelector(appStateSelectors.showOrderConfirmationActionSheetSelector);
  const {
    currentData: status,
    error,
    fulfilledTimeStamp,
    isError,
    refetch,
  } = useOrderStatusQuery(orderId, {
    pollingInterval: isAhead ? PollingInterval.SCHEDULED_AHEAD : PollingInterval.REGULAR,
  });
  const isShown = Boolean(status) && isOnMenu;
  const isDelivered = status?.steps?.outForDelivery?.status === StepStatus.STEP_COMPLETE;
  const hasFailed = error !== undefined;
  // Waits for the first answer, which shows whether the phone's clock is right.
  const isPast = () =>
    (status !== undefined || hasFailed) && isLongPast(promisedTime, status, fulfilledTimeStamp);
  const isOver = () => isDelivered || isPast();

  const { appState } = useAppState();
  const lastAppState = useRef(appState);
  const lookAgain = useEffectEvent(() => void refetch());
  useEffect(() => {
    if (appState === 'active' && lastAppState.current !== 'active') lookAgain();
    lastAppState.current = appState;
  }, [appState]);

  // A customer who has just paid sees nothing of the order before its first status has come. After a later failure, the
  // sheet lacks the details until the next status, which may be half an hour away.
  useRetriesOutsideScreens(hasFailed, () => {
    if (isError) void refetch();
  });

  useEffect(() => {
    if (status?.orderNumber) {
      recordEvent('order_confirmation_number', { confirmationNumber: status.orderNumber });
    }
  }, [status?.orderNumber]);

  useEffect(() => {
    if (!isShown) return;
    dispatch(setIsActionSheetVisible(true));
    return () => void dispatch(setIsActionSheetVisible(false));
  }, [dispatch, isShown]);

  useEffect(() => {
    if (isShown && isExpanded) return takeBackButton(() => sheet.current?.collapse());
  }, [isShown, isExpanded]);

  const forgetIfPast = useEffectEvent(() => {
    if (isOver()) dispatch(removePlacedOrder({ orderId }));
  });
  // Runs before the sheet is painted, so that an order that has ended in the meantime doesn't appear again.
  useLayoutEffect(() => {
    if (isShown) forgetIfPast();
  }, [isShown]);

  const endIfPast = useEffectEvent(() => {
    if (!isOver()) return;
    if (sheet.current) sheet.current.close();
    else dispatch(removePlacedOrder({ orderId }));
  });
  useEffect(() => {
    endIfPast();
    const timer = setInterval(endIfPast, 10_000);
    return () => clearInterval(timer);
  }, [isDelivered]);

  const handleChange = (index: number) => {
    const isFull = index === 1;
    setIsExpanded(isFull);
    if (index < 0 && isOver()) {
      dispatch(resetOrderActionSheet());
      dispatch(removePlacedOrder({ orderId }));
    }
    // Must be last: the reset sets this flag to true, which would scroll the menu to the top.
    dispatch(setShowFullActionSheet(isFull));
  };

  if (!isShown || !status) return null;
  return (
    <BottomSheet
      ref={sheet}
      index={0}
      snapPoints={[bottom > 0 ? 80 + bottom : 100, '100%']}
      topInset={top}
      enableDynamicSizing={false}
      enablePanDownToClose={false}
      onChange={handleChange}
      backgroundStyle={styles.ground}
      handleIndicatorStyle={styles.handle}
    >
      <OrderDetailsSection
        orderData={status}
        isOrderStatusError={hasFailed}
        isExpanded={isExpanded}
        mostRecentOrder={order}
        isScheduledAhead={isAhead}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  ground: {
    borderRadius: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.neutral.black400,
    shadowColor: colors.primary.red700,
    shadowOffset: { width: 0, height: 4 },
    shadowRadius: 8,
    shadowOpacity: 0.9,
    elevation: 2,
  },
  handle: { width: 48, backgroundColor: colors.neutral.black300 },
});
