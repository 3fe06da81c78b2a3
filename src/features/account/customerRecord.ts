import type { TaskTools } from '#/core/store';
import { fetchSavedAddressListSuccess } from '#/features/address/savedAddressSlice';
import { fetchCustomer } from './accountApi';
import { fetchCustomerDetailsSuccess } from './loginSlice';

/** Fills the slices that hold a part of the customer's record. */
export async function loadCustomer(jwtToken: string, { dispatch, getState }: TaskTools) {
  const { requests } = getState().savedAddress;
  const data = await fetchCustomer(jwtToken);
  dispatch(fetchCustomerDetailsSuccess({ data }));
  // A list that was asked for since may hold an address that was saved after this record had been read.
  const now = getState().savedAddress;
  if (now.requests === requests || !now.savedAddressList.length) {
    dispatch(fetchSavedAddressListSuccess(data.addresses));
  }
  return data;
}
