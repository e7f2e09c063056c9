import type { CartItem } from 'client-core';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import type { CustomAlertOptions } from '#/ui/customAlert';
import { screenAlertShow } from '#/ui/screenAlert';

type Remedies = { reschedule: () => void; removeLine: (line: CartItem) => Promise<void> };

/** Opens the checkout, or tells the customer what is missing. */
export function useCheckoutPress({ reschedule, removeLine }: Remedies): () => void {
  const hasTimeConflict = useAppSelector(orderSelectors.cartHasScheduleAheadConflict);
  const isScheduled = useAppSelector((state) => Boolean(orderSelectors.scheduleAheadSelector(state)));
  const takesOrdersAhead = useAppSelector(orderSelectors.storeAllowsFutureOrdersSelector) === true;
  const isLineupReady = useAppSelector(orderSelectors.lineupReadySelector);
  const lineupLine = useAppSelector(orderSelectors.singleLineupItemSelector);
  const { lineupAlert, scheduleAheadConflictModal } = appCopy.cart;

  return () => {
    if (hasTimeConflict) {
      return screenAlertShow({
        ...(isScheduled
          ? { ...scheduleAheadConflictModal, onRedButtonPress: reschedule }
          : closingAlert(takesOrdersAhead, reschedule)),
        shouldShowTransparentButton: false,
        showAlertIcon: false,
      });
    }
    if (isLineupReady) return openScreen(Navigators.MenuNavigator, ScreenNames.CheckoutScreen);
    const close = screenAlertShow({
      title: lineupAlert.lineupMinimumTitle,
      subTitle: lineupLine
        ? lineupAlert.lineupMinimumDescriptionSingleItem
        : lineupAlert.lineupMinimumDescription,
      redButtonText: lineupAlert.addDealZestorsItem,
      onRedButtonPress: () => openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen),
      transparentButtonText: lineupAlert.removeItem,
      onTransparentButtonPress: () => {
        if (lineupLine) void removeLine(lineupLine).finally(close);
      },
      // The alert stays open until the line has been removed. Without a line to remove, it closes.
      suppressHideOnTransparentButtonPress: Boolean(lineupLine),
      showAlertIcon: false,
    });
  };
}

/** The alert for an order for as soon as possible. */
function closingAlert(takesOrdersAhead: boolean, schedule: () => void): CustomAlertOptions {
  const title = 'This location is about to close';
  if (!takesOrdersAhead || getOptimizelyInstance.isFeatureEnabled(featureFlags.scheduleAheadDisabled)) {
    return { title, subTitle: 'Your order wouldn’t be ready in time.', redButtonText: 'OK' };
  }
  return {
    title,
    subTitle: 'Your order wouldn’t be ready in time, but you can choose a time instead!',
    redButtonText: appCopy.cart.scheduleForLater.title,
    onRedButtonPress: schedule,
  };
}
