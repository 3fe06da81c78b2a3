import { backgroundTask, on, type Worker } from '#/core/store';
import { apiEndPoints, send } from '#/net';
import {
  fetchSavedAddressList,
  fetchSavedAddressListFailure,
  fetchSavedAddressListSuccess,
} from './savedAddressSlice';
import { type DeliveryAddress } from './types';

const loadAddresses: Worker<{ jwtToken: string }> = async ({ jwtToken }) => {
  const { data } = await send<{ data: { addresses: DeliveryAddress[] } }>({
    method: 'GET',
    url: apiEndPoints.userAddress,
    jwtToken,
  });
  return fetchSavedAddressListSuccess(data.addresses);
};

export const savedAddressSaga = backgroundTask(
  on(fetchSavedAddressList, loadAddresses, fetchSavedAddressListFailure),
);
