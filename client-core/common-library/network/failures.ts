import type { RequestError } from './requestTypes';

/** What a failure says about the effect of the request. */
export const FailureKind = {
  /** The service refused the request, and did nothing. */
  REFUSED: 'REFUSED',
  /** Refused, because the service no longer has the cart. */
  NO_CART: 'NO_CART',
  /** The service didn't process the request, because it is busy or wants a newer token, which may not be to be had. */
  NOT_HEARD: 'NOT_HEARD',
  /** The request may have been processed: its reply was lost, or a gateway gave up waiting for it. */
  UNANSWERED: 'UNANSWERED',
  /** The session of the request has ended, so nobody is waiting for the result anymore. */
  SESSION_ENDED: 'SESSION_ENDED',
  /** An order was sent, but may or may not have reached the store. */
  ORDER_IN_DOUBT: 'ORDER_IN_DOUBT',
} as const;
export type FailureKind = (typeof FailureKind)[keyof typeof FailureKind];

/** Tells refusals from unknown outcomes, for any error that a request can fail with. */
export function failureKind(error: unknown): FailureKind {
  const { kind, data, message, status } = (error ?? {}) as Failure;
  if (kind) return kind;
  if (message === sessionEndedReason) return FailureKind.SESSION_ENDED;
  if (typeof status !== 'number' || status < 400 || status === 408 || status >= 500) {
    return FailureKind.UNANSWERED;
  }
  if (status === 401 || status === 429) return FailureKind.NOT_HEARD;
  return isCartForgotten(data) ? FailureKind.NO_CART : FailureKind.REFUSED;
}

/** Whether the service refused the request, for whatever reason. */
export function isRefusal(error: unknown): boolean {
  const kind = failureKind(error);
  return kind === FailureKind.REFUSED || kind === FailureKind.NO_CART;
}

/** The error with a kind that can't be told from the reply. */
export const withKind = (error: RequestError, kind: FailureKind): RequestError => ({
  ...(typeof error === 'string' ? { message: error } : error),
  kind,
});

export const isSessionEnded = (error: unknown): boolean => failureKind(error) === FailureKind.SESSION_ENDED;

/** Whether an order may or may not have reached the store. */
export const isOrderInDoubt = (error: unknown): boolean => failureKind(error) === FailureKind.ORDER_IN_DOUBT;

/** Whether the service itself failed. After other errors, such as a gateway's 504, it may still process the request. */
export function hasServiceFailed(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as Failure;
  return [500, 503].includes(status);
}

/** Whether the identity service refused to renew the session. After any other failure, the session is still valid. */
export function isSessionRefused(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as Failure;
  return [400, 401, 403].includes(status);
}

/** When the end of a session aborts a change, the change's error contains only this text. */
export const sessionEndedReason = 'The session has ended.';

export const CART_NOT_LOCALIZED_ERROR_MESSAGE = 'Cart is not localized';

type Failure = { kind?: FailureKind; data?: unknown; message?: string; status?: number };

function isCartForgotten(data: unknown): boolean {
  const { message } = (data ?? {}) as { message?: unknown };
  const words = CART_NOT_LOCALIZED_ERROR_MESSAGE.toLowerCase();
  return typeof message === 'string' && message.toLowerCase().includes(words);
}
