import { getStore } from './currentStore';
import { CustomerActions } from './customerSlice';
import { customerApi } from '../network/customerApi';
import { endRequests } from '../network/endRequests';
import { changeSession } from '../network/session';

/** Ends the session of the running store. */
export function logout() {
  changeSession();
  const { dispatch } = getStore();
  endRequests(dispatch, customerApi);
  dispatch(CustomerActions.resetState());
}
