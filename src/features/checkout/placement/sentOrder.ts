import type { Cart, Store } from 'client-core';
import type { PaymentOutcome } from 'wallet-pay-bridge';
import type { Analytics } from '#/analytics/useAnalytics';
import type { CustomerPayload } from '#/features/cart/shapeCustomerPayload';
import type { PaymentMethods } from '#/foundation/paymentMethods';
import { stringUtils } from '#/foundation/texts/stringUtils';
import type { AppState, OrderFacts, OrderReport } from '#/state/appStateSlice';

/** The analytics events of placing an order. */
export type OrderAnalytics = Pick<Analytics, 'logOrderSubmitted' | 'logAddPaymentInfo' | 'logOrderFailed'>;

/**
 * An order as it was when "Place Order" was pressed. By the time its result is known, the app's state may have changed.
 */
export type SentOrder = {
  cart: Cart;
  cartId: string;
  store: Store;
  /** The chosen store or address when the order was sent. */
  chosenPlace?: AppState['autoLocalizationInfo'];
  isCarryout: boolean;
  isGuest: boolean;
  /** Absent if it couldn't be determined. */
  customerId?: string;
  selectedPaymentMethod: PaymentMethods;
  /** The customer pays with a saved card without entering its security code, which some cards don't need. */
  lacksSecurityCode: boolean;
  /** The store can't prepare the order for the requested time. */
  hasTimeConflict: boolean;
  /** The name of an item that the store can't prepare. */
  unavailableItem?: string;
  contact: CustomerPayload;
  /** Aborted when the customer signs out. */
  session: AbortSignal;
  analytics: OrderAnalytics;
  /** Closes the wallet's sheet. */
  confirmPayment: (outcome: PaymentOutcome) => Promise<void>;
};

/** Details for the order's status sheet that the service's reply lacks. */
export const orderFacts = ({ requestedTime }: Cart, store: Store): OrderFacts => ({
  isAsap: !requestedTime,
  ...(store.latitude &&
    store.longitude && { storeLatitude: store.latitude, storeLongitude: store.longitude }),
  storeAddress1: store.address1,
});

const { divideBy100 } = stringUtils;

type ReportedOrder = Pick<SentOrder, 'cart' | 'isCarryout'> & { store?: Store };

/** The parameters of all analytics and session replay events about an order, but for its id. */
export function reportOf({ cart, isCarryout, store }: ReportedOrder): OrderReport {
  const real_revenue = divideBy100(cart.total ?? 0);
  const deliveryFee = cart.fees?.find(({ name }) => name === 'Delivery Fee');
  return {
    event: {
      currency: 'USD',
      value: real_revenue,
      delivery_fee: divideBy100(deliveryFee?.amount ?? 0),
      occasion: isCarryout ? 'CARRYOUT' : 'DELIVERY',
      tax: divideBy100(cart.tax[0]?.amount ?? 0),
    },
    replay: { real_revenue, store_id: store?.storeId },
  };
}

/** The same for the event of a purchase. */
export function purchaseOf(order: ReportedOrder): OrderReport {
  const { event, replay } = reportOf(order);
  return { event, replay: { ...replay, products: order.cart.items } };
}

/** The arguments of an event about an order. */
export const underId = ({ event, replay }: OrderReport, id: string) =>
  [
    { ...event, transaction_id: id },
    { ...replay, orderId: id },
  ] as const;
