import { getLocalStorage, setMultiItemToLocalStorage } from '#/core/storage';
import { backgroundTask, on, type Worker } from '#/core/store';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import { apiEndPoints, statusOf } from '#/net';
import { fetchAreas, isUnservedPincode, postAddress, removeAddress } from './addressApi';
import {
  deleteAddress,
  deleteAddressFailure,
  deleteAddressSuccess,
  getCityState,
  getCityStateFailure,
  getCityStateSuccess,
  postNewAddress,
  postNewAddressFailure,
  postNewAddressSuccess,
} from './newAddressSlice';
import type { AddressBody, AddressId } from './types';

const newAddressListSaga: Worker<{ params: AddressBody; jwtToken: string }> = async ({ params, jwtToken }) =>
  postNewAddressSuccess(await postAddress(apiEndPoints.addAddress, params, jwtToken));

const deleteAddressListSaga: Worker<{ id: AddressId; jwtToken: string }> = async ({ id, jwtToken }) => {
  await removeAddress(id, jwtToken).catch((error) => {
    // Already gone: deleted on another device, or by a request whose response was lost.
    if (statusOf(error) !== 404) throw error;
  });
  if (String(await getLocalStorage(keys.app, 'preferred_address_id')) === String(id)) {
    await setMultiItemToLocalStorage(keys.app, { preference: '', preferred_address_id: '' });
  }
  return deleteAddressSuccess(id);
};

const getCityStateSaga: Worker<{ zip: string }> = async ({ zip }) =>
  getCityStateSuccess(await fetchAreas(zip));

export const newAddressSaga = backgroundTask(
  on(postNewAddress, newAddressListSaga, postNewAddressFailure, { ignoreWhileRunning: true }),
  on(deleteAddress, deleteAddressListSaga, ({ id }: { id: AddressId }) => deleteAddressFailure(id)),
  on(
    getCityState,
    getCityStateSaga,
    (_, error) => getCityStateFailure({ isUnserved: isUnservedPincode(error) }),
    {
      query: (state) => state.newAddress.lookupZip,
    },
  ),
);
