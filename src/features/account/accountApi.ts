import { apiEndPoints, send } from '#/net';
import type { CustomerProfile } from './types';

export const fetchCustomer = (jwtToken: string) =>
  send<{ data: CustomerProfile }>({ method: 'GET', url: apiEndPoints.userData, jwtToken }).then(
    ({ data }) => data,
  );
