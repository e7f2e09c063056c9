import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { customerApiOrder } from './customer/customerApiOrder';
import { orderApiOrder } from './orderApiOrder';
import type { KorvuOrderReply, OrderStatusResponse } from '../model/order';
import { FailureKind, failureKind, isSessionEnded } from '../network/failures';
import { inTime } from '../network/inTime';
import { coreState, type RequestError, type Send } from '../network/requestTypes';
import { currentSession } from '../network/session';

type OrderResult = { data: KorvuOrderReply } | { error: RequestError };

/** For each session, when the first order was sent of which nobody knows whether the store has it. */
const inDoubtSince = new WeakMap<AbortSignal, number>();

/** The store may take its time over an order whose answer was lost at once. In milliseconds. */
const pausesBetweenLooks = [0, 2_000, 4_000];
/** The customer is waiting. */
const longestLook = 8_000;

const orderInDoubt = {
  message: 'Nobody knows whether the store has the order.',
  kind: FailureKind.ORDER_IN_DOUBT,
};

/**
 * Sends an order. When its answer is lost, the customer's orders tell whether the store has it: before anybody hears of a
 * failure, and again before another order is sent.
 */
export async function placeOnce(send: () => ReturnType<Send>, api: BaseQueryApi): Promise<OrderResult> {
  const session = currentSession();
  const settled = (data: KorvuOrderReply) => {
    inDoubtSince.delete(session);
    return { data };
  };
  const look = async (since: number): ReturnType<typeof lookForOrder> => {
    const outcome = await lookForOrder(since, api);
    return session.aborted ? { error: orderInDoubt } : outcome;
  };

  const earlier = inDoubtSince.get(session);
  if (earlier !== undefined) {
    const { data, error } = await look(earlier);
    if (data) return settled(data);
    // A list that the service refuses will never tell: the customer, who has been warned, decides.
    if (error && isAnswerLost(error)) return { error: orderInDoubt };
  }

  const since = earlier ?? Date.now();
  const { data: reply, error = noOrderInReply } = await send();
  if (isOrder(reply)) return settled(reply);
  if (!isAnswerLost(error) && earlier === undefined) return { error };

  inDoubtSince.set(session, since);
  let isKnown = false;
  for (const pause of pausesBetweenLooks) {
    await wait(pause);
    const outcome = await look(since);
    if (outcome.data) return settled(outcome.data);
    isKnown = !outcome.error;
  }
  return { error: isKnown ? error : orderInDoubt };
}

const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** A network's own sign-in page also has status 200. */
const isOrder = (reply: unknown): reply is KorvuOrderReply =>
  Boolean((reply as Partial<KorvuOrderReply> | null | undefined)?.orderID);
const noOrderInReply = { message: 'The reply holds no order.' };

/** An order that was under way when its session ended may have arrived too. */
const isAnswerLost = (error: RequestError) =>
  failureKind(error) === FailureKind.UNANSWERED || isSessionEnded(error);

/** The customer's newest order, if it was sent then or later. Neither member means that the store has no such order. */
export async function lookForOrder(
  since: number,
  api: BaseQueryApi,
): Promise<{ data?: KorvuOrderReply; error?: RequestError }> {
  const anew = { forceRefetch: true, subscribe: false };
  const { orders: list } = customerApiOrder.endpoints;
  const request = api.dispatch(list.initiate(undefined, anew));
  const answer = await inTime(request, longestLook).catch(() => undefined);
  if (!answer?.data) return { error: (answer?.error as RequestError | undefined) ?? orderInDoubt };

  const [newest] = [...answer.data].sort(
    (one, other) => Date.parse(other.orderTime) - Date.parse(one.orderTime),
  );
  if (!newest || newest.orderId === coreState(api).order.orderId) return {};
  const { orderId, orderTime, occasion = '' } = newest;
  const { data: status } = await api.dispatch(orderApiOrder.endpoints.orderStatus.initiate(orderId, anew));
  if (!isSince(since, orderTime, status)) return {};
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

/** Measures the order's age by the service's own clock where it can: the phone's may be wrong. */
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
