import { type OrderStatusResponse, useGetCartQuery } from 'client-core';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import { testIds } from '#/foundation/texts/testIds';
import { OfferView, type OfferViewHandle } from '#/platform/offers';
import appStateSelectors from '#/state/appStateSelectors';
import customerSelectors from '#/state/customerSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useGetCustomerInfo } from '#/state/useGetCustomerInfo';
import { ROKT_EMBEDDED_PLACEHOLDER_NAME, useRokt } from './useRokt';

type RoktPlacementProps = {
  orderData: OrderStatusResponse;
  /** The sheet is at full height. */
  isVisible: boolean;
};

/** Shows an external offer among the order's details. */
export function RoktPlacement({ orderData, isVisible }: RoktPlacementProps) {
  const cartId = useAppSelector(orderSelectors.cartIdSelector);
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const guest = useAppSelector(appStateSelectors.orderConfimationGuestDetailsSelector);
  const { data: cart, isLoading: isCartLoading } = useGetCartQuery(cartId, { skip: !cartId });
  const { data: customer, isLoading: isCustomerLoading } = useGetCustomerInfo();
  const { executeRokt } = useRokt(orderData.orderNumber);
  const view = useRef<OfferViewHandle>(null);

  const isReady = isVisible && !isCartLoading && !isCustomerLoading;
  const request = useEffectEvent(async () => {
    const viewedOrderNumber = await storage.getData(Key.roktViewedOrderId);
    if (view.current) {
      executeRokt(viewedOrderNumber, view.current, orderData, customer, guest, cart, Boolean(isGuest));
    }
  });
  useEffect(() => {
    if (isReady) void request();
  }, [isReady, orderData.orderNumber]);

  return (
    <View style={styles.box} testID={testIds.menu.orderConfirmationActionSheet.roktPlacement}>
      <OfferView ref={view} placeholderName={ROKT_EMBEDDED_PLACEHOLDER_NAME} />
    </View>
  );
}

export default RoktPlacement;

const styles = StyleSheet.create({ box: { marginBottom: 20 } });
