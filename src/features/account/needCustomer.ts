import { renew, type TaskTools } from '#/core/store';
import { fetchProfileDetails } from './profileUpdateSlice';

/** Requests the customer's record, which holds the saved addresses, unless it is here or on its way, and not old. */
export function needCustomer(store: TaskTools) {
  const { login, profileUpdate } = store.getState();
  if (!login.loginAccessToken) return;
  const request = fetchProfileDetails({ jwtToken: login.loginAccessToken, isOnUserLogin: true });
  if (profileUpdate.customerData || profileUpdate.isFetchProfileDetail) renew(store, [request]);
  else store.dispatch(request);
}
