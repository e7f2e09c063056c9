import { getStore } from './currentStore';
import { CustomerActions } from './customerSlice';
import { addLogout } from './logoutCount';
import { customerApi } from '../network/customerApi';

/** Ends the session of the running store. */
export function logout() {
  addLogout();
  const { dispatch } = getStore();
  dispatch(customerApi.util.resetApiState());
  dispatch(CustomerActions.resetState());
}
