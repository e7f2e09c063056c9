import type { Cart, Store } from 'client-core';
import type { PaymentOutcome } from 'wallet-pay-bridge';
import type { Analytics } from '#/analytics/useAnalytics';
import type { CustomerPayload } from '#/features/cart/shapeCustomerPayload';
import type { PaymentMethods } from '#/foundation/paymentMethods';
import { stringUtils } from '#/foundation/texts/stringUtils';
import type { AppState, OrderFacts, Purchase } from '#/state/appStateSlice';

/** The events on an order's way. */
export type OrderAnalytics = Pick<Analytics, 'logOrderSubmitted' | 'logAddPaymentInfo' | 'logOrderFailed'>;

/** An order as it was pressed: the cart is gone from the app's state by the time its outcome is known. */
export type SentOrder = {
  cart: Cart;
  cartId: string;
  store?: Store;
  /** The customer's choice of a store or an address at the press. */
  chosenPlace?: AppState['autoLocalizationInfo'];
  isCarryout: boolean;
  isGuest: boolean;
  /** Absent where the service couldn't tell. */
  customerId?: string;
  selectedPaymentMethod: PaymentMethods;
  /** It is paid by a saved card whose security code was left out. Some cards need none. */
  lacksSecurityCode: boolean;
  /** The store can't have it ready when it was wanted. */
  hasTimeConflict: boolean;
  contact: CustomerPayload;
  /** Aborted once the customer has signed out. */
  session: AbortSignal;
  analytics: OrderAnalytics;
  /** Ends the wallet's sheet. */
  confirmPayment: (outcome: PaymentOutcome) => Promise<void>;
};

/** What the sheet that follows an order shows beside the store's own account of it. */
export const orderFacts = ({ requestedTime }: Cart, store?: Store): OrderFacts => ({
  isAsap: !requestedTime,
  ...(store?.latitude &&
    store.longitude && { storeLatitude: store.latitude, storeLongitude: store.longitude }),
  storeAddress1: store?.address1,
});

const { divideBy100 } = stringUtils;

type ReportedOrder = Pick<SentOrder, 'cart' | 'isCarryout' | 'store'>;

export function purchaseOf(order: ReportedOrder): Purchase {
  const { event, replay } = orderParameters(order, '');
  return { event, replay: { ...replay, products: order.cart.items } };
}

/** What analytics and session replay are told with every event of an order. */
export function orderParameters({ cart, isCarryout, store }: ReportedOrder, id: string) {
  const real_revenue = divideBy100(cart.total ?? 0);
  const deliveryFee = cart.fees?.find(({ name }) => name === 'Delivery Fee');
  return {
    event: {
      currency: 'USD',
      value: real_revenue,
      delivery_fee: divideBy100(deliveryFee?.amount ?? 0),
      occasion: isCarryout ? 'CARRYOUT' : 'DELIVERY',
      tax: divideBy100(cart.tax[0]?.amount ?? 0),
      transaction_id: id,
    },
    replay: { orderId: id, real_revenue, store_id: store?.storeId },
  };
}
