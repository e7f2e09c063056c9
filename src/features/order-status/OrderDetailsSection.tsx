import { isRefusal, type OrderStatusResponse, useStoreInfoQuery } from 'client-core';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { useRetriesOutsideScreens } from '#/navigation/useRetries';
import { type BottomSheetScrollHandle, BottomSheetScrollView } from '#/platform/bottomSheet';
import { useDecision } from '#/platform/experiments';
import type { PlacedOrder } from '#/state/appStateSlice';
import { SkeletonOrderDetailsSection } from '#/ui/skeletons/SkeletonOrderDetailsSection';
import { Typography } from '#/ui/Typography';
import { CarryoutDeliveryETA } from './CarryoutDeliveryETA';
import { DeliverToDetails } from './DeliverToDetails';
import { FerrowOrderTracker } from './FerrowOrderTracker';
import { JoinVellRewardsPromoCard } from './JoinVellRewardsPromoCard';
import { OrderItemDetails } from './OrderItemDetails';
import { RestaurantDetails } from './RestaurantDetails';
import { RoktPlacement } from './RoktPlacement';
import { useShouldPromptVellRewardsPromo } from './useShouldPromptVellRewardsPromo';

const ids = testIds.menu.orderConfirmationActionSheet;
const texts = appCopy.menu.orderConfirmationActionSheet.OrderDetailsSection;

type OrderDetailsSectionProps = {
  orderData: OrderStatusResponse;
  isOrderStatusError: boolean;
  isExpanded: boolean;
  mostRecentOrder?: PlacedOrder;
  isScheduledAhead: boolean;
};

/** Everything known about a placed order, starting with its time. */
export function OrderDetailsSection({
  orderData,
  isOrderStatusError,
  isExpanded,
  mostRecentOrder,
  isScheduledAhead,
}: OrderDetailsSectionProps) {
  const {
    orderNumber = mostRecentOrder?.orderNumber ?? '',
    orderTime = mostRecentOrder?.orderTime,
    storeNumber = '',
    deliveryAddress,
    orderItemDescription,
    orderItemQuantity,
  } = orderData;
  const storeQuery = useStoreInfoQuery(storeNumber, { skip: !storeNumber });
  const { data: store, error, isLoading } = storeQuery;
  useRetriesOutsideScreens(error !== undefined, () => {
    if (storeQuery.isError && !isRefusal(error)) void storeQuery.refetch();
  });
  const [{ enabled: hasOffer }] = useDecision(featureFlags.roktEnabled);
  const { shouldPromptVellRewardsPromo, estimatedPoints } = useShouldPromptVellRewardsPromo();
  const [webViewError, setWebViewError] = useState(false);
  const scroll = useRef<BottomSheetScrollHandle>(null);
  // The low sheet only shows the top.
  useEffect(() => {
    if (!isExpanded) scroll.current?.scrollTo({ y: 0, animated: false });
  }, [isExpanded]);

  if (isLoading) {
    return (
      <View style={styles.details}>
        <SkeletonOrderDetailsSection />
      </View>
    );
  }
  if (!mostRecentOrder) return null;

  const address = deliveryAddress && Object.keys(deliveryAddress).length > 0 ? deliveryAddress : undefined;
  const isDelivery = Boolean(address);
  const isIncomplete = isOrderStatusError || error !== undefined;
  const ownHeader = isDelivery ? texts.deliveryDetails : texts.carryoutDetails;

  return (
    <BottomSheetScrollView
      ref={scroll}
      scrollEnabled={isExpanded}
      accessible={false}
      testID={ids.bottomSheetScrollView}
    >
      <CarryoutDeliveryETA
        webViewError={webViewError}
        estimatedTime={isDelivery ? orderData.estimatedDeliveryTime : orderData.estimatedTime}
        isDelivery={isDelivery}
        isExpanded={isExpanded}
        mostRecentOrder={mostRecentOrder}
        orderTime={orderTime}
        steps={orderData.steps}
        isScheduledAhead={isScheduledAhead}
      />
      {isDelivery && (
        <FerrowOrderTracker
          storeNumber={storeNumber}
          orderNumber={orderNumber}
          isExpanded={isExpanded}
          webViewError={webViewError}
          onWebViewError={() => setWebViewError(true)}
        />
      )}
      <View style={styles.details}>
        {hasOffer && <RoktPlacement orderData={orderData} isVisible={isExpanded} />}
        <Typography.HeaderTwo
          accessibilityRole="header"
          style={styles.header}
          testID={ids.orderDetailSectionHeader}
        >
          {isIncomplete ? texts.details : ownHeader}
        </Typography.HeaderTwo>
        {isIncomplete ? (
          <Typography.SmallParagraph testID={ids.errorMessage}>
            {texts.detailsErrorText}
          </Typography.SmallParagraph>
        ) : (
          <>
            {address && <DeliverToDetails deliveryAddress={address} />}
            {store && <RestaurantDetails storeData={store} orderNumber={orderNumber} />}
          </>
        )}
        <View style={styles.gap} />
        {shouldPromptVellRewardsPromo && (
          <>
            <JoinVellRewardsPromoCard points={estimatedPoints} />
            <View style={styles.gap} />
          </>
        )}
        {Boolean(orderItemDescription?.length) && orderItemQuantity && (
          <View style={styles.items}>
            <Typography.HeaderTwo accessibilityRole="header" testID={ids.orderItemDetailsHeader}>
              Order Details
            </Typography.HeaderTwo>
            <OrderItemDetails orderData={orderData} />
          </View>
        )}
      </View>
    </BottomSheetScrollView>
  );
}

export default OrderDetailsSection;

const styles = StyleSheet.create({
  details: { marginHorizontal: 24, marginBottom: 16 },
  header: { marginBottom: 16 },
  gap: { height: 35 },
  items: { marginHorizontal: -20, padding: 20, paddingTop: 40, backgroundColor: '#f9f9f9' },
});
