/*
 * Places an order for the current cart. The callback given to orderCart merges the cart into the
 * payload, posts it in snake case and returns the reply in camel case. A reply with an error
 * returns before the session is cleared, so a failed order leaves the order session as it was.
 */
import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { orderApiSession } from './orderApiSession';
import type { Cart } from '../../model/cart';
import type { OrderResponse, PlaceOrderPayload } from '../../model/order';
import { camelToSnake, snakeToCamel } from '../../network/keyCase';
import type { Send } from '../../network/requestTypes';
import { orderCart } from '../cart/orderCart';

export function placeCustomerOrder(
  payload: PlaceOrderPayload,
  api: BaseQueryApi,
  _options: unknown,
  send: Send,
) {
  return orderCart<OrderResponse>(api, async (cart) => {
    const data = camelToSnake(orderOf(payload, cart));
    const reply = await send({ url: '/orders/tokenized', method: 'post', data });
    if (reply.error) return { error: reply.error };
    await api.dispatch(orderApiSession.endpoints.clearSession.initiate(undefined, { track: false }));
    return { data: snakeToCamel<OrderResponse>(reply.data) };
  });
}

/** Legacy carts have no recipient, so the order has the customer's details. */
function orderOf(payload: PlaceOrderPayload, { deliveryAddress, recipient, tip = 0 }: Cart) {
  // The payload is spread first, so customer and gratuity from the cart replace fields of the same
  // name. An undefined tip is sent as 0.
  return {
    ...payload,
    customer: {
      coppaAgreement: true,
      deliveryAddress,
      email: recipient?.email,
      firstName: recipient?.firstName,
      lastName: recipient?.lastName,
      phone: recipient?.phoneNumber,
      phoneExtension: '',
      verifiedAgeGate: true,
    },
    gratuity: tip,
  };
}
