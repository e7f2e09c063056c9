import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import type { OrderedLine } from './cart/sameOrder';
import { customerApiOrder } from './customer/customerApiOrder';
import { orderApiOrder } from './orderApiOrder';
import type { PastOrder } from '../model/customer';
import type { KorvuOrderReply, OrderStatusResponse } from '../model/order';
import { inTime } from '../network/inTime';
import type { RequestError } from '../network/requestTypes';

/** An order that was sent but never got a reply. */
export type SoughtOrder = {
  /** By the phone's clock, in milliseconds. */
  sentAt: number;
  /** Cents. */
  total: number;
  lines: OrderedLine[];
  /** Ids of the orders that the phone already knows. */
  knownOrderIds: string[];
};

/** Milliseconds. The customer is waiting. */
const longestLook = 8_000;

/** Looks for an order in the customer's order history. Null means that the store doesn't have it, or not yet. */
export async function findSentOrder(
  sought: SoughtOrder,
  { dispatch }: Pick<BaseQueryApi, 'dispatch'>,
): Promise<{ data: KorvuOrderReply | null } | { error: RequestError }> {
  const anew = { forceRefetch: true, subscribe: false };
  const list = dispatch(customerApiOrder.endpoints.orders.initiate(undefined, anew));
  const answer = await inTime(list, longestLook).catch(() => undefined);
  if (!answer?.data) {
    return { error: (answer?.error as RequestError | undefined) ?? { message: 'The orders took too long.' } };
  }

  const [newest] = answer.data
    .filter((order) => !sought.knownOrderIds.includes(order.orderId) && isLike(sought, order))
    .sort((one, other) => Date.parse(other.orderTime) - Date.parse(one.orderTime));
  if (!newest) return { data: null };
  const { orderId, orderTime, occasion = '' } = newest;
  const request = dispatch(orderApiOrder.endpoints.orderStatus.initiate(orderId, anew));
  const status = (await inTime(request, longestLook).catch(() => undefined))?.data;
  if (!isSince(sought.sentAt, orderTime, status)) return { data: null };
  return {
    data: {
      orderID: orderId,
      submissionID: '',
      orderNumber: status?.orderNumber ?? '',
      orderStatus: '',
      channel: '',
      occasion,
      storeNumber: status?.storeNumber ?? '',
      orderTime,
      promisedTime: promisedTime(status),
    },
  };
}

/**
 * Either the total or the items must match. The history may count tips and fees differently, or use other product
 * codes, but hardly both.
 */
function isLike({ lines, total }: SoughtOrder, { lineItems = [], total: paid }: PastOrder): boolean {
  if (paid?.amount === total) return true;
  const contents = (list: { productCode?: string; quantity?: number }[]) =>
    JSON.stringify(list.map(({ productCode, quantity = 1 }) => `${quantity} ${productCode}`).sort());
  return contents(lineItems) === contents(lines);
}

/** Measures the order's age with the service's clock if possible, because the phone's may be wrong. */
function isSince(time: number, orderTime: string, status?: OrderStatusResponse): boolean {
  const now = Date.now();
  const serviceNow = Date.parse(status?.queryTime ?? '') || now;
  const minute = 60_000;
  return serviceNow - Date.parse(orderTime) < now - time + minute;
}

function promisedTime({ estimatedDeliveryTime, estimatedTime }: Partial<OrderStatusResponse> = {}): string {
  const seconds = estimatedDeliveryTime || estimatedTime;
  return seconds ? new Date(seconds * 1000).toISOString() : '';
}
