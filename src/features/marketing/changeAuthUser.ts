import { customerApiAccount } from 'client-core';
import { reportCaught } from '#/foundation/reporting/errorReporting';
import * as crashReporting from '#/platform/crashReporting';
import * as marketing from '#/platform/marketing';
import * as monitoring from '#/platform/monitoring';
import * as sessionReplay from '#/platform/sessionReplay';
import { setMarketingId } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { loadContentCards } from './brazeApi';

/** Identifies the customer to the marketing and monitoring services. Guests aren't identified to marketing. */
export const changeAuthUser =
  () =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    // Always requested, because the cached record may belong to the previous session.
    const { customerInfo } = customerApiAccount.endpoints;
    const { data: customer, error } = await dispatch(
      customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }),
    );
    if (error || !customer) return reportCaught(error, 'Braze User Change Error');

    const { crmId, customerId } = customer;
    if (crmId && !getState().customer.isGuest) {
      const isNew = crmId !== getState().appState.marketingId;
      dispatch(setMarketingId(crmId));
      await marketing.changeUser(crmId);
      // The menu may already be open, without the member's messages.
      if (isNew) void dispatch(loadContentCards({ supressLoading: true }));
    }
    if (!customerId) return;
    monitoring.recordBreadcrumb('RegisterForLogging', { userID: customerId });
    sessionReplay.identify(customerId);
    monitoring.setUserId(customerId);
    await crashReporting.setUserId(customerId);
  };
