import type { OrderPaymentMethod } from './cartEnums';
import type { StepStatus } from './domainEnums';
import type { Money } from './korvuMenu';

export type FormOfPayment = {
  /** "creditcard" for new, saved and gift cards; "cash" also for pay in store; "applepay" for wallet pay. */
  type: string;
  /** Cents. */
  amount: number;
  metadata?: {
    /** Payment token of the card or wallet. */
    token?: string;
    type?: string;
    postalCode?: string;
  };
};

export type PlaceOrderPayload = {
  storeNumber: string;
  cartId: string;
  deliveryInstructions?: string;
  formsOfPayment: FormOfPayment[];
  /** Cents. Checkout sends 0, because the tip is in the cart. */
  gratuity?: number;
  smsOrderUpdate?: { smsConsent: boolean; phone: string };
  emailOptin: boolean;
  contactless: boolean;
};

/** Order body of the commerce platform. */
export type SubmitCustomerOrderInput = {
  agreements: { coppaAgreement: true };
  contactless: boolean;
  emailOptin: boolean;
  paymentMethods: { amount: Money; paymentToken?: string; type: OrderPaymentMethod }[];
  storeNumber: string;
  smsPhoneNumber?: string;
  smsOptin?: boolean;
};

/** Order reply of the commerce platform; times are ISO 8601. */
export type KorvuOrderReply = {
  orderID: string;
  submissionID: string;
  orderNumber: string;
  orderStatus: string;
  channel: string;
  occasion: string;
  storeNumber: string;
  orderTime: string;
  promisedTime: string;
};

export type OrderDeliveryAddress = {
  address1: string;
  address2: string;
  address3: string;
  address4: string;
  city: string;
  company: string;
  country: string;
  latitude: string;
  longitude: string;
  postalCode: string;
  state: string;
};

/** The app's record of a placed order. */
export type OrderResponse = {
  orderId: string;
  orderNumber: string;
  orderStatus: string;
  orderTime: string;
  promisedTime: string;
  promisedTimeMin: number;
  promisedTimeMax: number;
  storeNumber: string;
  channel: string;
  occasionId: string;
  submissionId: string;
  susId: string;
  emailOptin: boolean;
  deliveryAddress: OrderDeliveryAddress;
  phone: string;
  foodPlacementLocation: string;
  futureOrderTime: string;
  vehicleColor: string;
  vehicleDescription: string;
};

export type GiftCardBalanceRequest = { number: string; pin: string };

export type GiftCardBalance = {
  /** Cents. */
  balance: number;
  lastFour: string;
};

export type OrderStep = {
  status: StepStatus;
  stepOrder?: number;
  lastChangeTime?: string;
  smsStatus?: string;
};

export type OrderStatusAddress = {
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  zipCode?: string;
};

export type OrderStatusResponse = {
  orderNumber?: string;
  storeNumber?: string;
  storePhone?: string;
  /** Empty for carryout. */
  deliveryAddress?: OrderStatusAddress;
  /** Carryout ready time, in seconds since 1970. */
  estimatedTime?: number;
  /** Delivery time, in seconds since 1970. */
  estimatedDeliveryTime?: number;
  /** ISO 8601. */
  orderTime?: string;
  steps?: { received?: OrderStep; inOven?: OrderStep; outForDelivery?: OrderStep };
  orderItemDescription?: string[];
  /** Quantities of the items at the same positions of `orderItemDescription`. */
  orderItemQuantity?: number[];
  /** Cents. */
  orderTotal?: number;
  customerFirstName?: string;
  customerLastName?: string;
  customerPhone?: string;
  status?: string;
  lastStatusChange?: string;
  /** When the service answered, ISO 8601. */
  queryTime?: string;
  ticketGuid?: string;
};
