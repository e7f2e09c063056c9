import { CustomerActions, type AuthTokenPayload } from './customerSlice';
import { customerApi } from '../network/customerApi';
import { endRequests } from '../network/endRequests';
import { loyaltyApi } from '../network/loyaltyApi';
import { orderApi } from '../network/orderApi';
import type { RequestApi } from '../network/requestTypes';
import { changeSession } from '../network/session';

/** Every session begins here, be it taken up from an earlier run, a customer's or a guest's. */
export function beginSession(
  dispatch: RequestApi['dispatch'],
  session: AuthTokenPayload & { isGuest: boolean },
): void {
  changeSession();
  dispatch(CustomerActions.setAuthToken(session));
  dispatch(CustomerActions.setIsGuest(session.isGuest));
  // Mounted screens ask again, now for the customer who has come.
  for (const requests of [customerApi, loyaltyApi, orderApi]) endRequests(dispatch, requests);
}
