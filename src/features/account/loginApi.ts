import { apiEndPoints, send } from '#/net';

export const deleteCustomer = (jwtToken: string) =>
  send({ method: 'DELETE', url: apiEndPoints.updateUser, jwtToken });
