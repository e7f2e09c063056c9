import { FailureKind, failureKind } from 'client-core';
import { isRecord } from './isRecord';

export type ErrorActionPayload = { status: number; data: { errorCode?: string; message: string } };

/** Whether a value is the error record of a refused request. */
export function isErrorActionPayload(value: unknown): value is ErrorActionPayload {
  if (!isRecord(value) || typeof value.status !== 'number' || !isRecord(value.data)) return false;
  const { errorCode, message } = value.data;
  return typeof message === 'string' && (errorCode === undefined || typeof errorCode === 'string');
}

/** Whether the cart service refused a request because the cart no longer exists. */
export const isCartNotLocalizedErrorPayload = (value: unknown): boolean =>
  isErrorActionPayload(value) && failureKind(value) === FailureKind.NO_CART;
