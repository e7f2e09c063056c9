import { customerApi } from '../network/customerApi';
import { getStore } from './currentStore';
import { CustomerActions } from './customerSlice';
import { addLogout } from './logoutCount';

/** Ends the session of the running store. */
export function logout() {
  addLogout();
  const { dispatch } = getStore();
  dispatch(customerApi.util.resetApiState());
  dispatch(CustomerActions.resetState());
}
