import { currentSession } from 'client-core';
import { hideError, showToast } from '#/platform/toast';

/**
 * Call it when work begins: it hides the error of the last try, and returns a function that tells how this one ended,
 * unless the customer has signed out by then.
 */
export function toastToCustomer(): typeof showToast {
  hideError();
  const session = currentSession();
  return (toast) => {
    if (!session.aborted) showToast(toast);
  };
}
