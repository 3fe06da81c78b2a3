import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchSavedAddressListSuccess } from '#/features/address/savedAddressSlice';
import { fetchCustomer } from './accountApi';
import { fetchCustomerDetails, fetchCustomerDetailsFailure, fetchCustomerDetailsSuccess } from './loginSlice';

const loadDetails: Worker<{ jwtToken: string }> = async ({ jwtToken }, { dispatch }) => {
  const data = await fetchCustomer(jwtToken);
  dispatch(fetchCustomerDetailsSuccess({ data }));
  return fetchSavedAddressListSuccess(data.addresses ?? []);
};

export const loginSaga = backgroundTask(on(fetchCustomerDetails, loadDetails, fetchCustomerDetailsFailure));
