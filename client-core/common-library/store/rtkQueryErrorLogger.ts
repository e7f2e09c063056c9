import { isRejectedWithValue, type Middleware } from '@reduxjs/toolkit';

/** Warns of every request and thunk that ended with an error, without its arguments: they may hold a password. */
export const rtkQueryErrorLogger: Middleware = () => (next) => (action) => {
  if (isRejectedWithValue(action)) {
    const request = action.meta.arg as { endpointName?: string } | undefined;
    console.warn(action.type, request?.endpointName ?? '', action.payload);
  }
  return next(action);
};
