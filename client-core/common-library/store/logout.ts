import { getStore } from './currentStore';
import { CustomerActions } from './customerSlice';
import { customerApi } from '../network/customerApi';
import { changeSession } from '../network/session';

/** Ends the session of the running store. */
export function logout() {
  changeSession();
  const { dispatch } = getStore();
  dispatch(customerApi.util.resetApiState());
  dispatch(CustomerActions.resetState());
}
