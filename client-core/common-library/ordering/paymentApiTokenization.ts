import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { orderCart } from './cart/orderCart';
import { findSentOrder, type SoughtOrder } from './findSentOrder';
import { placeCustomerOrder as legacyPlaceOrder } from './legacy/placeCustomerOrder';
import { OrderPaymentMethod } from '../model/cartEnums';
import { CurrencyCode } from '../model/domainEnums';
import type {
  FormOfPayment,
  KorvuOrderReply,
  OrderResponse,
  PlaceOrderPayload,
  SubmitCustomerOrderInput,
} from '../model/order';
import { byBackEnd } from '../network/byBackEnd';
import { camelToSnake, snakeToCamel } from '../network/keyCase';
import { paymentApi } from '../network/paymentApi';
import { coreState, type Send } from '../network/requestTypes';
import { currentSession } from '../network/session';
import { OrderActions } from '../store/orderSlice';

/** A payment to save with the customer's account on the legacy service. */
export type PaymentToSave = {
  type: string;
  paymentInfo?: unknown;
  metadata?: Record<string, unknown>;
  [member: string]: unknown;
};

/** Order placement, and the payment tokens of the legacy payment service. */
export const paymentApiTokenization = paymentApi.injectEndpoints({
  endpoints: (builder) => ({
    placeCustomerOrder: builder.mutation<OrderResponse, PlaceOrderPayload>({
      queryFn: byBackEnd(placeOrder, legacyPlaceOrder),
      async onQueryStarted(_payload, { dispatch, queryFulfilled }) {
        const session = currentSession();
        try {
          const { data } = await queryFulfilled;
          // By now, the cart belongs to another customer.
          if (session.aborted) return;
          dispatch(OrderActions.setOrderId(data.orderId));
          dispatch(OrderActions.clearCart());
        } catch {
          // The caller gets the error, and the cart is kept for another attempt.
        }
      },
    }),

    /** Finds an order that never got a reply. Null if the store doesn't have it yet. */
    findSentOrder: builder.query<OrderResponse | null, SoughtOrder>({
      queryFn: async (sought, api) => {
        const answer = await findSentOrder(sought, api);
        if ('error' in answer) return answer;
        return { data: answer.data && transformOrderResponse(answer.data, false) };
      },
    }),

    tokenizePayment: builder.mutation<unknown, object>({
      query: (card) => ({ url: '/tokenize', method: 'post', data: camelToSnake(card) }),
      transformResponse: (reply) => snakeToCamel(reply),
    }),

    /** Replaces a card with a token before saving it. */
    addPayment: builder.mutation<unknown, PaymentToSave>({
      queryFn: async (payment, _api, _options, send) => {
        let body = payment;
        if (payment.type === 'creditcard') {
          const reply = await send({ url: '/tokenize', method: 'post', data: payment.paymentInfo });
          if (reply.error) return { error: reply.error };
          const { token = '' } = reply.data as { token?: string };
          body = { ...payment, metadata: { ...payment.metadata, gateway: 'VERIFONE', token } };
        }
        const url = '/customer/payments/tokenized';
        const { data, error } = await send({ url, method: 'post', data: camelToSnake(body) });
        return error ? { error } : { data: snakeToCamel(data) };
      },
    }),

    editPayment: builder.mutation<unknown, { paymentId: string; [member: string]: unknown }>({
      query: (payment) => ({
        url: `/customer/payments/tokenized/${encodeURIComponent(payment.paymentId)}`,
        method: 'put',
        data: camelToSnake(payment),
      }),
      transformResponse: (reply) => snakeToCamel(reply),
    }),

    checkGiftCardBalance: builder.mutation<unknown, object>({
      query: (card) => ({ url: '/giftcard/balance/bhn', method: 'post', data: card }),
    }),
  }),
});

export const {
  useAddPaymentMutation,
  useCheckGiftCardBalanceMutation,
  useEditPaymentMutation,
  usePlaceCustomerOrderMutation,
  useTokenizePaymentMutation,
} = paymentApiTokenization;

function placeOrder(payload: PlaceOrderPayload, api: BaseQueryApi, _options: unknown, send: Send) {
  const { xOriginatingAppId } = coreState(api).coreConfig;
  const request = {
    url: '/orders',
    method: 'post',
    isKorvu: true,
    data: transformPlaceOrderPayloadToSubmitCustomerOrderInput(payload),
    headers: xOriginatingAppId ? { 'x-originating-app-id': xOriginatingAppId } : undefined,
  } as const;
  return orderCart<OrderResponse>(api, async () => {
    const { data: reply, error = noOrderInReply } = await send(request);
    return isOrder(reply) ? { data: transformOrderResponse(reply, payload.emailOptin) } : { error };
  });
}

/** The sign-in page of a public Wi-Fi also replies with status 200. */
const isOrder = (reply: unknown): reply is KorvuOrderReply =>
  Boolean((reply as Partial<KorvuOrderReply> | null | undefined)?.orderID);
const noOrderInReply = { message: 'The reply holds no order.' };

/** The platform takes lines, tip, recipient and address from the customer's cart. */
export function transformPlaceOrderPayloadToSubmitCustomerOrderInput(
  payload: PlaceOrderPayload,
): SubmitCustomerOrderInput {
  const { contactless, emailOptin, formsOfPayment, smsOrderUpdate, storeNumber } = payload;
  return {
    agreements: { coppaAgreement: true },
    contactless,
    emailOptin,
    paymentMethods: formsOfPayment.map(paymentMethod),
    storeNumber,
    ...(smsOrderUpdate && { smsPhoneNumber: smsOrderUpdate.phone, smsOptin: smsOrderUpdate.smsConsent }),
  };
}

export function transformOrderResponse(reply: KorvuOrderReply, emailOptin: boolean): OrderResponse {
  const { channel, orderNumber, orderStatus, orderTime, promisedTime, storeNumber } = reply;
  return {
    channel,
    deliveryAddress: {
      address1: '',
      address2: '',
      address3: '',
      address4: '',
      city: '',
      company: '',
      country: '',
      latitude: '',
      longitude: '',
      postalCode: '',
      state: '',
    },
    emailOptin,
    foodPlacementLocation: '',
    futureOrderTime: '',
    occasionId: reply.occasion,
    orderId: reply.orderID,
    orderNumber,
    orderStatus,
    orderTime,
    phone: '',
    promisedTime,
    promisedTimeMax: 0,
    promisedTimeMin: 0,
    storeNumber,
    submissionId: reply.submissionID,
    susId: reply.submissionID,
    vehicleColor: '',
    vehicleDescription: '',
  };
}

function paymentMethod({
  amount,
  metadata,
  type,
}: FormOfPayment): SubmitCustomerOrderInput['paymentMethods'][number] {
  const money = { amount, currencyCode: CurrencyCode.USD };
  if (type === 'cash') return { amount: money, type: OrderPaymentMethod.CASH };
  const hasToken = type === 'creditcard' || type === 'applepay';
  return {
    amount: money,
    paymentToken: (hasToken && metadata?.token) || '',
    type: OrderPaymentMethod.CARD,
  };
}
