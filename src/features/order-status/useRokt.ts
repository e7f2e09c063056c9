import { type Cart, type Customer, DiningOccasion, type OrderStatusResponse } from 'client-core';
import { useEffect, useRef } from 'react';
import { Key } from '#/foundation/settings/storageKeys';
import { storage } from '#/foundation/storage';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { versionString } from '#/foundation/texts/versionString';
import { type OfferViewHandle, onOfferEvent, requestOffer, startOffers } from '#/platform/offers';
import { buildKeys } from '#/platform/settings';
import type { OrderConfirmationGuestDetails } from '#/state/appStateSlice';

export const ROKT_TAG_ID = buildKeys.ROKT_TAG_ID;
export const ROKT_EMBEDDED_PLACEHOLDER_NAME = 'RoktEmbedded1';
const isProduction = buildKeys.ENV === 'production';
export const ROKT_VIEW_NAME = isProduction ? 'RoktEmbeddedExperience' : 'RoktTestExperience';

/** After one of these events, the order has had its offer. */
const finalEvents = ['PlacementInteractive', 'PlacementFailure'];

/** Requests one offer per order from the offer service. */
export function useRokt(orderNumber?: string) {
  const isRunning = useRef(false);

  useEffect(() => startOffers(ROKT_TAG_ID, versionString), []);

  useEffect(() => {
    if (!orderNumber) return;
    return onOfferEvent((event) => {
      if (!finalEvents.includes(event)) return;
      void storage.setData(Key.roktViewedOrderId, orderNumber);
      isRunning.current = false;
    });
  }, [orderNumber]);

  return {
    executeRokt: (
      viewedOrderNumber: unknown,
      view: OfferViewHandle,
      ...facts: Parameters<typeof getRoktAttributes>
    ): void => {
      if (isRunning.current || (viewedOrderNumber && viewedOrderNumber === orderNumber)) return;
      isRunning.current = true;
      const attributes = Object.entries(getRoktAttributes(...facts)).map(([key, value]) => [
        key,
        String(value),
      ]);
      requestOffer({
        viewName: ROKT_VIEW_NAME,
        attributes: Object.fromEntries(attributes),
        placeholder: ROKT_EMBEDDED_PLACEHOLDER_NAME,
        view,
      });
    },
  };
}

export type RoktAttributes = Record<
  'email' | 'firstname' | 'lastname' | 'mobile' | 'country' | 'customertype' | 'deliverytype',
  string
> & { sandbox?: true };

/**
 * The facts about the customer that the offer service gets. Nothing personal if the customer has opted out of the sale
 * of their data.
 */
export function getRoktAttributes(
  orderData: OrderStatusResponse,
  customer: Customer | undefined,
  guest: OrderConfirmationGuestDetails | undefined,
  cart: Cart | undefined,
  isGuest: boolean,
): RoktAttributes {
  const about = {
    deliverytype: cart?.occasionId === DiningOccasion.DELIVERY ? 'delivery' : 'carryout',
    ...(!isProduction && { sandbox: true as const }),
  };
  if (customer?.doNotSellFlag) {
    return {
      email: '',
      firstname: '',
      lastname: '',
      mobile: '',
      country: '',
      customertype: 'guest',
      ...about,
    };
  }
  const { formatPhoneNumber } = stringUtils;
  return {
    email: cart?.recipient?.email || customer?.email || guest?.guestEmail || '',
    firstname: orderData.customerFirstName || customer?.firstName || '',
    lastname: orderData.customerLastName || customer?.lastName || '',
    mobile: formatPhoneNumber(orderData.customerPhone || customer?.phone),
    country: 'US',
    customertype: isGuest ? 'guest' : 'member',
    ...about,
  };
}
