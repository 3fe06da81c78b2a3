import { apiEndPoints, send } from '#/net';
import type { DeliveryAddress } from './types';

export const fetchAddresses = (jwtToken: string) =>
  send<{ data: { addresses: DeliveryAddress[] } }>({
    method: 'GET',
    url: apiEndPoints.userAddress,
    jwtToken,
  }).then(({ data }) => data.addresses);
