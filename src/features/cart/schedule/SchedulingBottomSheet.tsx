import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { getMaximumAndMinimumTimeForDate, timeToCome } from '#/foundation/stores/scheduleAhead';
import { testIds } from '#/foundation/texts/testIds';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { OverlayHeading } from '#/ui/OverlayHeading';
import { ScreenModal } from '#/ui/ScreenModal';
import { Typography } from '#/ui/Typography';
import { orderDays } from './orderDays';
import { SchedulingButton } from './SchedulingButton';
import { SchedulingDateTime, type SchedulingDateTimeProps } from './SchedulingDateTime';
import { DeliveryCarryoutAddress } from '../address/DeliveryCarryoutAddress';
import { useAddressETA } from '../address/useAddressETA';
import { useCartScreenController } from '../CartScreenProvider';

const ids = testIds.cart.schedulingBottomSheet;

/** The sheet for ordering as soon as possible or for a time within the next week. */
export function SchedulingBottomSheet() {
  const { bottom } = useSafeAreaInsets();
  const { eta } = useAddressETA();
  const controller = useCartScreenController();
  const { disableASAPButton, onOrderTimeChange, onScheduleForLaterClose } = controller;
  const [isASAP, setIsASAP] = useState(false);
  const [chosen, setChosen] = useState(useScheduledTime());
  // Kept while the sheet is open: the pickers, too, go on showing the first suggestion.
  const [{ minimumDate, maximumDate, suggestedStartTime }] = useState(useOrderTimes(chosen));
  const orderTime = chosen ?? suggestedStartTime;

  const choose = (time?: Date) => {
    void onOrderTimeChange(time);
    onScheduleForLaterClose();
  };
  const chooseMode = (wantsASAP: boolean) => {
    LayoutAnimation.configureNext(modeChange);
    setIsASAP(wantsASAP);
    if (wantsASAP) choose();
  };

  return (
    <ScreenModal
      transparent
      visible={controller.showScheduleForLater}
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onScheduleForLaterClose}
    >
      <Pressable
        onPress={onScheduleForLaterClose}
        accessibilityRole="button"
        accessibilityLabel="Close"
        style={styles.behind}
        testID={ids.backdropTouchable}
      />
      <View style={[styles.panel, { paddingBottom: bottom + spacing.spaceFive }]}>
        {!isASAP && <Header />}
        <SchedulingButton
          isASAP
          selected={isASAP}
          disabled={disableASAPButton}
          eta={disableASAPButton ? 'Unavailable' : eta.status}
          onPress={chooseMode}
          testID={ids.asapScheduleButton}
        />
        <SchedulingButton
          isASAP={false}
          selected={!isASAP}
          onPress={chooseMode}
          testID={ids.laterScheduleButton}
        />
        {!isASAP && (
          <View style={styles.times} testID={ids.schedulingDateAndButtonContainer}>
            <SchedulingDateTime
              onDateTimeChange={setChosen}
              minimumDate={minimumDate}
              maximumDate={maximumDate}
              suggestedStartTime={orderTime}
            />
            <Button
              title="Schedule"
              buttonType={ButtonType.Primary}
              disabled={!orderTime}
              onPress={() => choose(orderTime)}
              containerStyle={styles.button}
              testID={ids.scheduleButton}
            />
          </View>
        )}
      </View>
    </ScreenModal>
  );
}

export default SchedulingBottomSheet;

function Header() {
  const { formattedAddress, isCarryout } = useAddressETA();
  return (
    <View testID={testIds.cart.carryDeliveryHeader} style={styles.header}>
      <OverlayHeading
        as={Typography.HeaderThree}
      >{`${isCarryout ? 'Carryout' : 'Delivery'} Options`}</OverlayHeading>
      <DeliveryCarryoutAddress formattedAddress={formattedAddress} centered />
    </View>
  );
}

/** The time that the order is scheduled for, unless the store can't take it then. */
function useScheduledTime(): Date | undefined {
  const requestedTime = timeToCome(useAppSelector(orderSelectors.scheduleAheadSelector));
  const hasConflict = useAppSelector(orderSelectors.cartHasScheduleAheadConflict);
  return requestedTime && !hasConflict ? new Date(requestedTime) : undefined;
}

/** The days for which the store takes orders, and the first possible time on the chosen one. */
function useOrderTimes(
  chosen?: Date,
): Pick<SchedulingDateTimeProps, 'minimumDate' | 'maximumDate' | 'suggestedStartTime'> {
  const store = useAppSelector(orderSelectors.storeSelector);
  const occasion = useAppSelector(orderSelectors.cartOccassionAsDiningOccasionSelector);
  if (!store) return {};
  const dates = orderDays(store, occasion);
  const day = chosen ?? dates.minimumDate;
  return {
    ...dates,
    suggestedStartTime: day && getMaximumAndMinimumTimeForDate(day, store, occasion).minimumTime,
  };
}

const change = { type: 'easeOut', property: 'scaleXY' } as const;
const modeChange = { duration: 250, create: change, update: change };

const styles = StyleSheet.create({
  behind: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.01)' },
  panel: {
    rowGap: spacing.spaceFour,
    paddingTop: spacing.spaceFive,
    paddingHorizontal: 25,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.neutralUtility.white,
  },
  header: { alignItems: 'center', rowGap: spacing.spaceOne },
  times: { rowGap: spacing.spaceFive },
  button: { alignSelf: 'center' },
});
