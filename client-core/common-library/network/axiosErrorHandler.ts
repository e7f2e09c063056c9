import { isAxiosError } from 'axios';
import type { BaseQueryError } from './requestTypes';

/** Turns a failure of the HTTP client into the error record that every caller gets. */
export function axiosErrorHandler(failure: unknown): { error: BaseQueryError } {
  const received = isAxiosError(failure) ? failure.response : undefined;
  // An error with a successful status means that the reply was cut off, so it doesn't count as a reply.
  const reply = received && received.status >= 300 ? received : undefined;
  const body: unknown = reply?.data;
  const data = body === '' || body === null || body === undefined ? messageOf(failure) : fromBody(body);
  return { error: reply ? { data, status: reply.status } : { data } };
}

type ErrorBody = {
  error_code?: string;
  code?: string | number;
  details?: { error_description?: string }[];
  message?: string;
};

function fromBody(body: unknown) {
  const { error_code, code, details, message } = body as ErrorBody;
  return {
    // Without any code, this is the string "undefined", which callers check for.
    errorCode: error_code || String(code),
    message: (Array.isArray(details) && details[0]?.error_description) || message,
  };
}

function messageOf(failure: unknown) {
  return failure instanceof Error ? failure.message : String(failure);
}
