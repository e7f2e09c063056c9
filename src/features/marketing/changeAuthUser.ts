import { customerApiAccount } from 'client-core';
import { reportCaught } from '#/foundation/reporting/errorReporting';
import * as crashReporting from '#/platform/crashReporting';
import * as marketing from '#/platform/marketing';
import * as monitoring from '#/platform/monitoring';
import * as sessionReplay from '#/platform/sessionReplay';
import type { AppDispatch, RootState } from '#/state/rootState';

/** Tells marketing and monitoring who the customer is. Guests stay unknown to marketing. */
export const changeAuthUser =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    // Asked for anew: the record at hand may be that of the session before.
    const { customerInfo } = customerApiAccount.endpoints;
    const { data: customer, error } = await dispatch(
      customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }),
    );
    if (error || !customer) return reportCaught(error, 'Braze User Change Error');

    const { crmId, customerId } = customer;
    if (crmId && !getState().customer.isGuest) marketing.changeUser(crmId);
    if (!customerId) return;
    monitoring.recordBreadcrumb('RegisterForLogging', { userID: customerId });
    sessionReplay.identify(customerId);
    monitoring.setUserId(customerId);
    await crashReporting.setUserId(customerId);
  };
