import type { OrderStatusResponse } from 'client-core';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { MapCarryoutEta } from '#/features/localization/MapCarryoutEta';
import { MapMarkerStatic } from '#/features/localization/MapMarkerStatic';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { openInMaps } from '#/foundation/stores/storeMap';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import type { PlacedOrder } from '#/state/appStateSlice';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Typography } from '#/ui/Typography';
import { useIsNarrow } from '#/ui/useIsNarrow';
import { DeliveryOrderProgress } from './DeliveryOrderProgress';
import { DeliveryOrderProgressBar } from './DeliveryOrderProgressBar';
import { getCurrentStep, transformStepText } from './orderProgress';
import { readyAtTime, readyAtTimeWindow, scheduledTime } from './orderTimes';

const texts = appCopy.menu.orderConfirmationActionSheet.carryoutDeliveryETA;
const ids = testIds.menu.orderConfirmationActionSheet;

type CarryoutDeliveryETAProps = {
  isExpanded: boolean;
  /** Seconds since 1970. */
  estimatedTime?: number;
  isDelivery: boolean;
  mostRecentOrder: PlacedOrder;
  orderTime?: string;
  steps: OrderStatusResponse['steps'];
  isScheduledAhead: boolean;
  /** The courier's page can't be shown. */
  webViewError: boolean;
};

/** When the order will be ready or delivered: a single row in the collapsed sheet, and a card in the expanded one. */
export function CarryoutDeliveryETA(props: CarryoutDeliveryETAProps) {
  const { isExpanded, isDelivery, webViewError } = props;
  const isHidden = isExpanded && isDelivery && !webViewError;
  const Layout = isExpanded ? ExpandedEta : CollapsedEta;
  return (
    <View style={isHidden ? styles.hidden : styles.container} aria-hidden={isHidden}>
      <Animated.View key={isExpanded ? 'expanded' : 'collapsed'} entering={FadeIn} exiting={FadeOut}>
        <Layout {...props} />
      </Animated.View>
    </View>
  );
}

function ExpandedEta({ isDelivery, mostRecentOrder, steps, ...props }: CarryoutDeliveryETAProps) {
  const { estimatedTime, orderTime, isScheduledAhead } = props;
  const { storeLatitude: latitude, storeLongitude: longitude, storeAddress1 = '' } = mostRecentOrder;
  const { width } = useWindowDimensions();
  // Both times of a delivery stand in one line, also on a narrow phone.
  const fitting = isDelivery && { fontSize: Math.min(40, (width - 48) / 9) };
  return (
    <View style={styles.card}>
      <Typography.LargeParagraph style={styles.label} testID={ids.etaText}>
        {labelOf(isDelivery, isScheduledAhead)}
      </Typography.LargeParagraph>
      {isScheduledAhead ? (
        <Typography.HeaderTwo style={styles.centred}>
          {scheduledTime(estimatedTime, mostRecentOrder.promisedTime)}
        </Typography.HeaderTwo>
      ) : (
        <Typography.HeaderOne style={[styles.centred, fitting]}>
          {isDelivery
            ? readyAtTimeWindow(estimatedTime, orderTime)
            : readyAtTime({ estimatedTime, orderTime })}
        </Typography.HeaderOne>
      )}
      {isDelivery && <DeliveryOrderProgress steps={steps} />}
      {!isDelivery && latitude && longitude && (
        <>
          <MapCarryoutEta latitude={latitude} longitude={longitude} testID={ids.carryoutMap}>
            <MapMarkerStatic latitude={latitude} longitude={longitude} />
          </MapCarryoutEta>
          <View style={styles.button}>
            <Button
              buttonType={ButtonType.Primary}
              title={texts.openInMaps}
              onPress={() => void openInMaps({ latitude, longitude, addressStreet: storeAddress1 })}
              testID={ids.openInMapsBtn}
            />
          </View>
        </>
      )}
    </View>
  );
}

function CollapsedEta({ isDelivery, mostRecentOrder, steps, ...props }: CarryoutDeliveryETAProps) {
  const { estimatedTime, orderTime, isScheduledAhead } = props;
  const step = getCurrentStep(steps);
  const isNarrow = useIsNarrow();
  const carryoutTime = () =>
    isScheduledAhead
      ? scheduledTime(estimatedTime, mostRecentOrder.promisedTime)
      : readyAtTime({ estimatedTime, orderTime });
  return (
    <View style={isScheduledAhead ? styles.timeFirst : styles.row}>
      {isDelivery ? (
        <View style={styles.progress}>
          <Typography.LargeParagraph>{transformStepText(step)}</Typography.LargeParagraph>
          <DeliveryOrderProgressBar step={step} height={18} />
        </View>
      ) : (
        <Typography.LargeParagraph>Order Received</Typography.LargeParagraph>
      )}
      <View style={styles.time}>
        <Typography.LargeParagraph testID={ids.etaTextCollapsed}>
          {labelOf(isDelivery, isScheduledAhead).toUpperCase()}
        </Typography.LargeParagraph>
        <Typography.HeaderTwo style={isNarrow && styles.narrowTime}>
          {isDelivery ? readyAtTimeWindow(estimatedTime, orderTime) : carryoutTime()}
        </Typography.HeaderTwo>
      </View>
    </View>
  );
}

function labelOf(isDelivery: boolean, isScheduledAhead: boolean): string {
  if (isScheduledAhead) return isDelivery ? texts.scheduledDeliveryOrder : texts.scheduledCarryoutOrder;
  return isDelivery ? texts.delivery : texts.carryout;
}

const styles = StyleSheet.create({
  container: { paddingVertical: 10, paddingHorizontal: 24, marginBottom: 20 },
  hidden: { opacity: 0, width: 0, height: 0, overflow: 'hidden' },
  card: {
    borderRadius: 10,
    paddingVertical: 24,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadowSmall,
  },
  label: { fontSize: 20, marginBottom: 10, textAlign: 'center' },
  centred: { textAlign: 'center' },
  button: { paddingHorizontal: 16 },
  // The low sheet ends below the time.
  timeFirst: { flexDirection: 'column-reverse', rowGap: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 16 },
  // On a narrow phone the bar gives way: a second line of the time would lie below the screen.
  progress: { width: 144, flexShrink: 1, rowGap: 12 },
  narrowTime: { fontSize: 18 },
  time: { alignItems: 'flex-end' },
});
