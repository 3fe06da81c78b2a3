import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchAddresses } from './addressApi';
import {
  fetchSavedAddressList,
  fetchSavedAddressListFailure,
  fetchSavedAddressListSuccess,
} from './savedAddressSlice';

const savedAddressListSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  fetchSavedAddressListSuccess(await fetchAddresses(jwtToken));

export const savedAddressSaga = backgroundTask(
  on(fetchSavedAddressList, savedAddressListSaga, fetchSavedAddressListFailure, {
    query: (state) => state.savedAddress.requests,
  }),
);
