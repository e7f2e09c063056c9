import { FailureKind, failureKind } from './failures';
import { sessionEnded } from './session';

const { NOT_HEARD, NO_CART, REFUSED, SESSION_ENDED, UNANSWERED } = FailureKind;

it.each([
  [{ status: 400, data: { errorCode: '0703', message: 'Too far' } }, REFUSED],
  [{ status: 402, data: 'declined' }, REFUSED],
  [{ status: 404, data: { errorCode: 'x', message: 'The CART IS NOT LOCALIZED.' } }, NO_CART],
  [{ status: 500, data: { errorCode: 'x', message: 'Cart is not localized' } }, UNANSWERED],
  [{ status: 401, data: { errorCode: '1' } }, NOT_HEARD],
  [{ status: 429, data: 'Slow down' }, NOT_HEARD],
  [{ status: 408, data: 'Timeout' }, UNANSWERED],
  [{ status: 302, data: 'Sign in' }, UNANSWERED],
  [{ status: 504, data: 'Gateway' }, UNANSWERED],
  [{ data: 'Network Error' }, UNANSWERED],
  [{ message: 'The reply holds no cart.' }, UNANSWERED],
  ['No words', UNANSWERED],
  [undefined, UNANSWERED],
  [sessionEnded, SESSION_ENDED],
])('%j is %s', (error, kind) => {
  expect(failureKind(error)).toBe(kind);
});
