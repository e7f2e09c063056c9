/*
 * Shows one row with the occasion and address, whose button leads to the home screen, and a second
 * row with the time of the order. The address and the estimate come from the Redux store through
 * useAddressETA, while the saving state and the action for choosing a time come from the cart
 * screen's controller. So the section has to be rendered inside ProvideCartScreenController;
 * without it, the time button would have no function to call.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { Typography } from '#/ui/Typography';
import { useCartScreenController } from '../CartScreenProvider';
import { DeliveryCarryoutAddress } from './DeliveryCarryoutAddress';
import { useAddressETA } from './useAddressETA';

/** Shows the occasion, address and time of the order, with buttons to change them. */
export function DeliveryCarryoutSection() {
  const { formattedAddress, isCarryout } = useAddressETA();
  // The flag turns scheduling off, so its value is negated. When it is on, the whole time row
  // goes, including the estimate.
  const canSchedule = !getOptimizelyInstance.isFeatureEnabled(featureFlags.scheduleAheadDisabled);
  return (
    <>
      <View style={styles.row} testID="DeliveryCarryoutSection">
        <View style={styles.texts}>
          <Typography.LargeParagraphBold testID="DeliveryCarryoutTitle">
            {isCarryout ? 'Carryout' : 'Delivery'}
          </Typography.LargeParagraphBold>
          <DeliveryCarryoutAddress formattedAddress={formattedAddress} />
        </View>
        <InlineTextButton
          title={appCopy.singleWords.edit}
          onPress={() => openScreen(Navigators.LandingNavigator, ScreenNames.Home)}
          testID={testIds.cart.editOccasionButton}
        />
      </View>
      {canSchedule && <OrderTime />}
    </>
  );
}

export default DeliveryCarryoutSection;

function OrderTime() {
  const { eta } = useAddressETA();
  const scheduledFor = useAppSelector(orderSelectors.scheduleAheadMsgSelector);
  const allowsFutureOrders = useAppSelector(orderSelectors.storeAllowsFutureOrdersSelector);
  const unavailable = useAppSelector(orderSelectors.scheduleAheadUnavailableMsgSelector);

  // A time already chosen takes the place of the estimate and can be edited, whether or not the
  // store allows future orders. The return comes after all the hooks, so they run in the same
  // order on every render.
  if (scheduledFor) {
    return (
      <TimeRow buttonTitle={appCopy.singleWords.edit}>
        <TimeText testID={testIds.cart.futureOrderText}>{scheduledFor}</TimeText>
      </TimeRow>
    );
  }
  // Without future orders there is no button title and so no button, but a note is still shown if
  // there is one. The closed status wins over the ordinary one whenever it isn't null or
  // undefined.
  return (
    <TimeRow
      buttonTitle={allowsFutureOrders ? appCopy.cart.scheduleForLater.title : undefined}
      note={
        unavailable && <Typography.HintText testID="ScheduleAheadStatus">{unavailable}</Typography.HintText>
      }
    >
      <TimeText testID="DeliveryCarryoutEta">{eta.closedStatus ?? eta.status}</TimeText>
    </TimeRow>
  );
}

const TimeText = Typography.SmallParagraphSemiBold;

type TimeRowProps = {
  /** Replaced by a spinner while a new time is being saved. */
  children: ReactNode;
  /**
   * Stays visible below the spinner, unlike the children.
   */
  note?: ReactNode;
  buttonTitle?: string;
};

function TimeRow({ children, note, buttonTitle }: TimeRowProps) {
  // While a time is being saved, the button stays in place but a press does nothing, so a second
  // change can't start from here before the first has ended.
  const { isScheduleLoading, onScheduleForLater } = useCartScreenController();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {isScheduleLoading ? <CustomSpinner style={styles.spinner} /> : children}
        {note}
      </View>
      {buttonTitle && (
        <InlineTextButton
          title={buttonTitle}
          onPress={() => !isScheduleLoading && onScheduleForLater()}
          testID={testIds.checkout.carryoutScheduleForLaterButton}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    columnGap: spacing.spaceTwo,
    marginHorizontal: 25,
    paddingVertical: spacing.spaceFour,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black200,
  },
  texts: { flex: 1 },
  spinner: { alignSelf: 'flex-start' },
});
