import { currentSession } from 'client-core';
import { showToast } from '#/platform/toast';

/** Call it when work begins, to get a function that tells how it ended, unless the customer has signed out by then. */
export function toastToCustomer(): typeof showToast {
  const session = currentSession();
  return (toast) => {
    if (!session.aborted) showToast(toast);
  };
}
