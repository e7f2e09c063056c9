import { CustomerActions, type AuthTokenPayload } from './customerSlice';
import { customerApi } from '../network/customerApi';
import { endRequests } from '../network/endRequests';
import { loyaltyApi } from '../network/loyaltyApi';
import { orderApi } from '../network/orderApi';
import type { RequestApi } from '../network/requestTypes';
import { changeSession } from '../network/session';

/** Begins every session: a customer's, a guest's, or one restored from an earlier run. */
export function beginSession(
  dispatch: RequestApi['dispatch'],
  session: AuthTokenPayload & { isGuest: boolean },
): void {
  changeSession();
  dispatch(CustomerActions.setAuthToken(session));
  dispatch(CustomerActions.setIsGuest(session.isGuest));
  // Mounted screens then load their data again, for the new customer.
  for (const requests of [customerApi, loyaltyApi, orderApi]) endRequests(dispatch, requests);
}
