/** What a failed request tells of the thing that it asked for. */
export const FailureKind = {
  /** The service has said no, and done nothing. */
  REFUSED: 'REFUSED',
  /** The same, because it has forgotten the cart. */
  NO_CART: 'NO_CART',
  /** The service has done nothing and told nothing: it is busy, or wants a newer token. */
  NOT_HEARD: 'NOT_HEARD',
  /** Nobody knows whether it was done: the answer was lost, or something in between gave up waiting for it. */
  UNANSWERED: 'UNANSWERED',
  /** The session in which it was asked is over. Nobody waits for it any more. */
  SESSION_ENDED: 'SESSION_ENDED',
  /** An order was sent, and nobody knows whether the store has it. */
  ORDER_IN_DOUBT: 'ORDER_IN_DOUBT',
} as const;
export type FailureKind = (typeof FailureKind)[keyof typeof FailureKind];

/** The one answer to "Did the service say no, or don't we know?", for every error that a request can fail with. */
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

/** Whether the service has said no, for whatever reason. */
export function isRefusal(error: unknown): boolean {
  const kind = failureKind(error);
  return kind === FailureKind.REFUSED || kind === FailureKind.NO_CART;
}

export const isSessionEnded = (error: unknown): boolean => failureKind(error) === FailureKind.SESSION_ENDED;

/** Neither placed nor refused, as far as the phone can tell. */
export const isOrderInDoubt = (error: unknown): boolean => failureKind(error) === FailureKind.ORDER_IN_DOUBT;

/** Whether the service itself has given up. What only stands in between, as with a 504, may stop waiting for it too soon. */
export function hasServiceFailed(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as Failure;
  return [500, 503].includes(status);
}

/** Whether the identity service has refused to go on with the session. Any other failure leaves it healthy. */
export function isSessionRefused(error: unknown): boolean {
  const { status = 0 } = (error ?? {}) as Failure;
  return [400, 401, 403].includes(status);
}

/** All that a change can be told when the end of its session cuts it off. */
export const sessionEndedReason = 'The session has ended.';

export const CART_NOT_LOCALIZED_ERROR_MESSAGE = 'Cart is not localized';

type Failure = { kind?: FailureKind; data?: unknown; message?: string; status?: number };

function isCartForgotten(data: unknown): boolean {
  const { message } = (data ?? {}) as { message?: unknown };
  const words = CART_NOT_LOCALIZED_ERROR_MESSAGE.toLowerCase();
  return typeof message === 'string' && message.toLowerCase().includes(words);
}
