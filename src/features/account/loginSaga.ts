import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchSavedAddressListSuccess } from '#/features/address/savedAddressSlice';
import { fetchCustomer } from './accountApi';
import { deleteCustomer } from './loginApi';
import {
  deleteUser,
  deleteUserFailure,
  fetchCustomerDetails,
  fetchCustomerDetailsFailure,
  fetchCustomerDetailsSuccess,
} from './loginSlice';

const searchCustomerSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }, { dispatch }) => {
  const data = await fetchCustomer(jwtToken);
  dispatch(fetchCustomerDetailsSuccess({ data }));
  return fetchSavedAddressListSuccess(data.addresses ?? []);
};

const deleteUserSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) => {
  await deleteCustomer(jwtToken);
  return undefined;
};

export const loginSaga = backgroundTask(
  on(fetchCustomerDetails, searchCustomerSaga, fetchCustomerDetailsFailure),
  on(deleteUser, deleteUserSaga, deleteUserFailure, { ignoreWhileRunning: true }),
);
